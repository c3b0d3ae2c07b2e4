namespace Builder;

/// <summary>The font of the game: Latin and Chinese in one file, free to ship. It comes from a package of the system.</summary>
static class SystemFont
{
    const string Package = "fonts-noto-cjk", Folder = "/usr/share/fonts/opentype/noto/", Licence = $"/usr/share/doc/{Package}/copyright";

    public const string Regular = $"{Folder}NotoSansCJK-Regular.ttc", Bold = $"{Folder}NotoSansCJK-Bold.ttc";
    public const int SimplifiedChinese = 2;     // the face of these files

    public static readonly string[] Files = [Regular, Licence];

    public static void Copy(Output into)
    {
        if (!IsThere(Regular, into))
            return;

        into.Copy(Regular, "Font/default.ttc");
        into.Copy(Licence, "Font/licence.txt");
    }

    public static bool IsThere(string file, Output into)
    {
        if (File.Exists(file))
            return true;

        into.Problem("Font/default.ttc", "", $"install the package {Package} (sudo apt-get install {Package})");
        return false;
    }
}
