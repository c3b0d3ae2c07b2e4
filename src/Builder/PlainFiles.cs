namespace Builder;

/// <summary>Content that is played as it is written.</summary>
static class PlainFiles
{
    const string FontPackage = "fonts-noto-cjk", FontFile = "/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc";

    // Raw material of other steps.
    static readonly string[] Raw = ["Art", "Numbers"];

    public static readonly string[] FontFiles = [FontFile, $"/usr/share/doc/{FontPackage}/copyright"];

    public static IEnumerable<string> Folders(string content) =>
        Directory.EnumerateDirectories(content).Where(folder => !Raw.Contains(Path.GetFileName(folder))).Order(StringComparer.Ordinal);

    public static void Copy(string content, Output into)
    {
        foreach (var file in Folders(content).SelectMany(folder => Files.Below(new DirectoryInfo(folder))))
            into.Copy(file.FullName, Files.NameIn(content, file.FullName));
    }

    public static void CopySounds(string content, Output into)
    {
        foreach (var file in Directory.EnumerateFiles(Path.Combine(content, "Art/audio"), "*.ogg"))
            into.Copy(file, $"Audio/{Path.GetFileName(file)}");
    }

    public static void CopyFont(Output into)
    {
        if (!File.Exists(FontFile))
        {
            into.Problem("Font/default.ttc", "", $"install the package {FontPackage} (sudo apt-get install {FontPackage})");
            return;
        }

        into.Copy(FontFile, "Font/default.ttc");
        into.Copy(FontFiles[1], "Font/licence.txt");
    }
}
