namespace Brenk;

/// <summary>What paths tell about files, and where files lie.</summary>
public static class UtilPath
{
    public static bool IsPrefab(string path) => path.Contains(ConstString.Template);
    public static bool IsLuaFile(string path) => path.Contains(".lua");
    public static bool IsTxt(string path) => path.Contains(".txt");
    public static bool IsAudio(string path) => path.Contains(".ogg") || path.Contains(".mp3");
    public static bool IsScene(string path) => path.EndsWith(".motor", StringComparison.Ordinal);
    public static bool IsLua(string path) => path.Contains("Lua") && (IsTxt(path) || IsLuaFile(path));
}
