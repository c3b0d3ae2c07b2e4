using System.Text;

namespace Brenk;

/// <summary>
/// Files and folders. Paths are written with "/", texts as UTF-8 with its mark in front. What goes wrong is the
/// caller's to handle, unless a method says otherwise.
/// </summary>
public static class UtilFile
{
    public static void CheckDirExists(string dir) => Directory.CreateDirectory(dir);
    public static void EnsureDir(string targetDir) => Directory.CreateDirectory(targetDir);

    /// <summary>Makes the folder of a file; the folder ends at the last split.</summary>
    public static void CheckDirExistsForFile(string file, string split)
    {
        var end = file.LastIndexOf(split, StringComparison.Ordinal);
        if (end < 0)
            throw new ArgumentException($"\"{file}\" names no folder.", nameof(file));
        if (end > 0)
            Directory.CreateDirectory(file[..end]);
    }

    public static bool IsExistFile(string file) => File.Exists(file);
    public static bool IsExistDirectory(string dir) => Directory.Exists(dir);
    public static bool IsEmpty(string dir) => !Directory.EnumerateFileSystemEntries(dir).Any();

    /// <summary>Deletes a folder with all that is in it. An empty one stays.</summary>
    public static void DeleteDirectory(string dir)
    {
        if (Directory.Exists(dir) && !IsEmpty(dir))
            Directory.Delete(dir, recursive: true);
    }

    /// <summary>Logs when it cannot.</summary>
    public static void DeleteFile(string file)
    {
        try
        {
            File.Delete(file);
        }
        catch (Exception e)
        {
            Logger.LogError("delete file " + e);
        }
    }

    public static string ReadFile(string sFile) => File.ReadAllText(sFile);
    public static byte[] ReadFileContent(string file) => File.ReadAllBytes(file);
    public static byte[] ReadFileByByte(string file) => File.ReadAllBytes(file);

    public static void WriteFile(string text, string file) => WriteFile([.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(text)], file);

    /// <summary>Writes beside the old file first, down to the disk: whatever stops the game or the machine half way, one whole file is there.</summary>
    public static void WriteFile(byte[] bytes, string file)
    {
        CheckDirExistsForFile(file, "/");
        var beside = file + "~";
        using (var stream = File.Create(beside))
        {
            stream.Write(bytes);
            stream.Flush(flushToDisk: true);
        }

        File.Move(beside, file, overwrite: true);
    }

    public static void AppendText(string fileName, string content) => File.AppendAllText(fileName, content, Encoding.UTF8);

    public static byte[] StringToByte(string str) => Encoding.UTF8.GetBytes(str);
    public static string ByteToString(byte[] data) => Encoding.UTF8.GetString(data);

    /// <summary>With its dot; "" when there is none.</summary>
    public static string GetFileExtention(string file) => Path.GetExtension(file);

    public static string GetFileNameWithoutExtention(string file) => Path.GetFileNameWithoutExtension(file);
}
