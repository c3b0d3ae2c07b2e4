namespace Brenk;

/// <summary>
/// The files of updates. Those of a new one gather aside, and the game that is installed stays whole. When all of them are
/// there they take their places; a start that finds this half done finishes it first.
/// </summary>
static class UpdateFolder
{
    const string NewFiles = "Update", NewList = "UpdateManifest.txt", Plan = "UpdatePlan.txt", Release = "Release.txt";
    const char Comes = '+', Goes = '-';

    static FileStream? mTurn;

    /// <summary>
    /// Windows that start at once would take each other's downloads away, so one waits for the other. False: another one is
    /// at it. Whoever is killed meanwhile holds nobody up, because the system frees his lock.
    /// </summary>
    public static bool TakeTurn()
    {
        EndTurn();
        var file = UtilPath.PersistentDataPath + "/update.lock";
        try
        {
            UtilFile.CheckDirExistsForFile(file, "/");
            mTurn = new FileStream(file, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (IOException) when (UtilFile.IsExistFile(file))
        {
            return false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }      // where nothing can be written nobody updates

        return true;
    }

    public static void EndTurn()
    {
        mTurn?.Dispose();
        mTurn = null;
    }

    /// <summary>Whether everything here was downloaded for this release. The files of another one would not fit it.</summary>
    public static bool IsFor(string release) => UtilFile.IsExistFile(PathOf(Release)) && UtilFile.ReadFile(PathOf(Release)) == release;

    /// <summary>From now on it is.</summary>
    public static void BeginFor(string release)
    {
        if (IsFor(release))
            return;

        try
        {
            UtilFile.WriteFile(release, PathOf(Release));
        }
        catch (Exception e)     // then nothing can be downloaded either
        {
            Logger.LogWarning(e.Message);
        }
    }

    /// <summary>Where a file of the new update waits for the others.</summary>
    public static string PathOfNew(string name) => PathOf($"{NewFiles}/{name}");

    /// <summary>Whether it is still there.</summary>
    public static bool HasNew(string name) => UtilFile.IsExistFile(PathOfNew(name));

    /// <summary>The new list, the files that have been downloaded for it, and those that are out of date and fetched when they are needed.</summary>
    public static void Install(byte[] list, IEnumerable<string> downloaded, IEnumerable<string> outdated)
    {
        UtilFile.WriteFile(list, PathOf(NewList));
        UtilFile.WriteFile(string.Join('\n', [.. downloaded.Select(name => Comes + name), .. outdated.Select(name => Goes + name)]), PathOf(Plan));
        FinishInstalling();
    }

    /// <summary>An update has begun to take its place, and something hindered it.</summary>
    public static bool IsHalfInstalled => UtilFile.IsExistFile(PathOf(Plan));

    /// <summary>Does what the plan says and has not been done yet. As long as there is no plan, nothing.</summary>
    public static void FinishInstalling()
    {
        if (!IsHalfInstalled)
            return;

        var steps = UtilFile.ReadFile(PathOf(Plan)).Split('\n');
        if (!Array.TrueForAll(steps, IsStep))
        {
            Logger.LogError($"{PathOf(Plan)} is damaged. The game starts as it came.");
            Drop();
            return;
        }

        foreach (var step in steps)
            Place(step[1..], comes: step[0] == Comes);
        Move(PathOf(NewList), PathOf(ManifestModel.ListName));
        File.Delete(PathOf(Plan));
        Forget();
    }

    static bool IsStep(string line) => line is [Comes or Goes, _, ..] && UtilPath.IsInside(line[1..]);

    static void Place(string name, bool comes)
    {
        var installed = UtilPath.GetLocalPath(name, FolderType.PersistentDataPath);
        if (comes)
            Move(PathOfNew(name), installed);
        else if (UtilFile.IsExistFile(installed))
            File.Delete(installed);
    }

    static void Move(string from, string to)
    {
        if (!UtilFile.IsExistFile(from))
            return;

        UtilFile.CheckDirExistsForFile(to, "/");
        File.Move(from, to, overwrite: true);
    }

    /// <summary>Gives up what has gathered for an update.</summary>
    public static void Forget()
    {
        try
        {
            if (UtilFile.IsExistDirectory(PathOf(NewFiles)))
                Directory.Delete(PathOf(NewFiles), recursive: true);
        }
        catch (Exception e)     // it only takes room
        {
            Logger.LogWarning(e.Message);
        }
    }

    /// <summary>
    /// Takes away everything that was ever downloaded for this version: the game is as it came. The list goes first: without
    /// it the next start takes away what could not be deleted now.
    /// </summary>
    public static void Drop()
    {
        var list = PathOf(ManifestModel.ListName);
        if (UtilFile.IsExistFile(list))
            UtilFile.DeleteFile(list);
        try
        {
            UtilFile.DeleteDirectory(PathOf(""));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Logger.LogError($"{e.Message} What was downloaded is not used, and another folder takes its place until the next start.");
            MotorFunction.CompressVersion = () => GameSettings.CompressVersionPath + "Anew";
            UtilFile.DeleteDirectory(PathOf(""));       // from an earlier such start
        }
    }

    static string PathOf(string name) => UtilPath.GetManifestPath(FolderType.PersistentDataPath, name);
}
