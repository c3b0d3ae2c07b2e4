namespace Brenk;

public static partial class CommonHelper
{
    /// <summary>The files below a folder whose names end so, each as "/sub/name". A folder's own files come first.</summary>
    public static List<string> GetAllFiles(string sPath, string sMatch) =>
        [.. GetAllFileFullPaths(sPath).Where(file => file.EndsWith(sMatch, StringComparison.Ordinal)).Select(file => "/" + StandardizePath(Path.GetRelativePath(sPath, file)))];

    /// <summary>All files below a folder. Its own come first.</summary>
    public static List<string> GetAllFileFullPaths(string sPath) =>
        Directory.Exists(sPath) ? [.. Directory.EnumerateFiles(sPath), .. Directory.EnumerateDirectories(sPath).SelectMany(GetAllFileFullPaths)] : [];

    /// <summary>Copies a folder with all that is in it. With clear, nothing else stays in the new place.</summary>
    public static void CopyDir(string sourceDirPath, string destDirPath, bool clear)
    {
        // Asked first: a wrong source must not cost what lies in the new place.
        if (!Directory.Exists(sourceDirPath))
            return;

        if (clear && Directory.Exists(destDirPath))
            Directory.Delete(destDirPath, recursive: true);
        Directory.CreateDirectory(destDirPath);
        foreach (var file in Directory.EnumerateFiles(sourceDirPath))
            File.Copy(file, Path.Combine(destDirPath, Path.GetFileName(file)), overwrite: true);
        foreach (var folder in Directory.EnumerateDirectories(sourceDirPath))
            CopyDir(folder, Path.Combine(destDirPath, Path.GetFileName(folder)), clear: false);
    }

    /// <summary>Empties a folder. Logs when it cannot.</summary>
    public static void DelectDir(string srcPath)
    {
        try
        {
            Empty(srcPath);
        }
        catch (Exception e)
        {
            Logger.LogError(e.Message);
        }
    }

    /// <summary>Empties a folder, or makes it. False: it could not; the reason is logged.</summary>
    public static bool ClearDirectory(string dirPath, bool makeSureExists)
    {
        try
        {
            Empty(dirPath);
            if (makeSureExists)
                Directory.CreateDirectory(dirPath);
            return true;
        }
        catch (Exception e)
        {
            Logger.LogError("ClearDirectory error: " + e);
            return false;
        }
    }

    static void Empty(string path)
    {
        if (!Directory.Exists(path))
            return;

        foreach (var folder in Directory.GetDirectories(path))
            Directory.Delete(folder, recursive: true);
        foreach (var file in Directory.GetFiles(path))
            File.Delete(file);
    }

    /// <summary>Tries so often to delete a folder with all that is in it. False: it could not; the reason is logged.</summary>
    public static bool DeleteDirectory(string dirPath, int tryCount)
    {
        if (tryCount < 1)
            return true;

        var problem = "";
        for (var i = 0; i < tryCount; i++)
        {
            try
            {
                Directory.Delete(dirPath, recursive: true);
                return true;
            }
            catch (Exception e)
            {
                problem = e.ToString();
            }
        }

        Logger.LogError("DeleteDirectory error: " + problem);
        return false;
    }
}
