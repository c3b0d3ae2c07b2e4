using System.Security.Cryptography;
using System.Text;

namespace Brenk;

public static partial class CommonHelper
{
    /// <summary>Fetches what a path with "://" stands for, while the caller waits; the program puts its web request here.</summary>
    public static Func<string, byte[]> ReadUrl { get; set; } = url => throw new NotSupportedException("There is no way to the web.");

    /// <summary>Null: there is no such file, or it cannot be read, which is logged.</summary>
    public static byte[]? ReadBinFile(string path)
    {
        try
        {
            if (IsUrl(path))
                return ReadUrl(path);

            return File.Exists(path) ? File.ReadAllBytes(path) : null;
        }
        catch (Exception e)
        {
            Logger.LogError($"Can not read file {path}. {e}");
            return null;
        }
    }

    /// <summary>Like <see cref="ReadBinFile"/>, but "" where that gives null.</summary>
    public static string ReadTxtFile(string path)
    {
        if (ReadBinFile(path) is not { } bytes)
            return "";

        using var reader = new StreamReader(new MemoryStream(bytes), Encoding.UTF8);
        return reader.ReadToEnd();
    }

    /// <summary>Reads a file of the program's own folder.</summary>
    public static byte[]? ReadBytesFile(string path) => ReadBinFile(PathCombine(AppFolder, path));

    /// <summary>Reads an updated text, else the one that came with the game.</summary>
    public static string ReadAssetTxtFile(string relativePath, bool considerPlatform = false)
    {
        var updated = PathCombine(GetExternalABPath(), relativePath);
        return ReadTxtFile(File.Exists(updated) ? updated : PathCombine(GetAppABPath(), relativePath));
    }

    /// <summary>Logs when it cannot.</summary>
    public static void WriteTxtFile(string path, string text)
    {
        try
        {
            File.WriteAllText(path, text, Encoding.UTF8);
        }
        catch (Exception e)
        {
            Logger.LogError($"Can not write file {path}. {e}");
        }
    }

    /// <summary>32 digits for the first bytes of the buffer.</summary>
    public static string GetMD5Code(byte[] buffer, int count) => Convert.ToHexString(MD5.HashData(buffer.AsSpan(0, count)));

    public static string? GetFileMD5(string filePath) => ReadBinFile(filePath) is { } bytes ? GetMD5Code(bytes, bytes.Length) : null;

    public static float GetMB(long size) => size / 1048576f;
    public static float GetKB(long size) => size / 1024f;
}
