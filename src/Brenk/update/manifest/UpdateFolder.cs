namespace Brenk;

/// <summary>
/// The files of updates. Those of a new one gather aside, and the game that is installed stays whole. When all of them are
/// there they take their places; a start that finds this half done finishes it first.
/// </summary>
static class UpdateFolder
{
    const string NewFiles = "Update", NewList = "UpdateManifest.txt", Plan = "UpdatePlan.txt";
    const char Comes = '+', Goes = '-';

    /// <summary>Where a file of the new update waits for the others.</summary>
    public static string PathOfNew(string name) => PathOf($"{NewFiles}/{name}");

    /// <summary>The new list, the files that have been downloaded for it, and those that are out of date and fetched when they are needed.</summary>
    public static void Install(byte[] list, IEnumerable<string> downloaded, IEnumerable<string> outdated)
    {
        UtilFile.WriteFile(list, PathOf(NewList));
        UtilFile.WriteFile(string.Join('\n', [.. downloaded.Select(name => Comes + name), .. outdated.Select(name => Goes + name)]), PathOf(Plan));
        FinishInstalling();
    }

    /// <summary>Does what the plan says and has not been done yet. As long as there is no plan, nothing.</summary>
    public static void FinishInstalling()
    {
        if (!UtilFile.IsExistFile(PathOf(Plan)))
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
        UtilFile.DeleteDirectory(PathOf(""));
    }

    static string PathOf(string name) => UtilPath.GetManifestPath(FolderType.PersistentDataPath, name);
}
