using System.Security.Cryptography;

namespace Brenk;

/// <summary>Fingerprints as the lists of files write them: "0F-A3-..."</summary>
public static class MD5Util
{
    /// <summary>Null when the file is missing.</summary>
    public static string? GetFileMD5(string path)
    {
        if (!File.Exists(path))
        {
            Logger.LogError($"File[{path}] not exists!");
            return null;
        }

        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        return BitConverter.ToString(MD5.HashData(file));
    }

    public static string GetMD5ByByte(byte[] bytes) => BitConverter.ToString(MD5.HashData(bytes));
}
