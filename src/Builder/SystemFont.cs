using static System.Environment;

namespace Builder;

/// <summary>The font of the game: Latin and Chinese in one file, free to ship. The system has it; where, differs from one to the next.</summary>
static class SystemFont
{
    public const int SimplifiedChinese = 2;     // the face of these files

    public static readonly string Regular = Find("NotoSansCJK-Regular.ttc"), Bold = Find("NotoSansCJK-Bold.ttc");

    public static void Copy(Output into)
    {
        if (IsThere(Regular, into))
            into.Copy(Regular, "Font/default.ttc");
    }

    public static bool IsThere(string file, Output into)
    {
        if (File.Exists(file))
            return true;

        into.Problem($"The font Noto Sans CJK is missing: no folder of the system's fonts has {file}. On Debian and Ubuntu it is in the package fonts-noto-cjk.");
        return false;
    }

    static string Find(string name) => Folders().Where(Directory.Exists).SelectMany(folder => Directory.EnumerateFiles(folder, name, new EnumerationOptions { RecurseSubdirectories = true })).FirstOrDefault(name);

    static IEnumerable<string> Folders()
    {
        var shared = GetEnvironmentVariable("XDG_DATA_DIRS") is { Length: > 0 } set ? set : "/usr/local/share:/usr/share";
        return
        [
            .. shared.Split(':').Append(GetFolderPath(SpecialFolder.LocalApplicationData)).Select(data => Path.Combine(data, "fonts")),
            GetFolderPath(SpecialFolder.Fonts), "/usr/share/fonts", "/Library/Fonts",
        ];
    }
}
