using System.Security.Cryptography;
using System.Text;

namespace Brenk;

/// <summary>
/// The lists of all files that can be updated: those that are installed, and those that the update server has. What has
/// changed is downloaded before the game starts; bundles that did not come with it wait until they are needed.
/// </summary>
public sealed class ManifestModel : QSingleton<ManifestModel>
{
    public const string ListName = "NewManifest.txt", MD5Name = "NewManifestMD5.txt", SignatureName = ListName + ".sig";

    /// <summary>In place of a fingerprint: the file has to be downloaded again.</summary>
    public const string FetchAgain = "1";

    const int KBPerMB = 1024;

    readonly List<string> mNeedList = [];
    readonly List<string> mOutdated = [];
    Dictionary<string, ManifestInfo> mLocalMd5Data = [];
    Dictionary<string, ManifestInfo> mRemoteMd5Data = [];
    int mNeedSize;

    public DelResModel DelResModel { get; } = new();

    /// <summary>The fingerprints of whole lists: of the one that came with the game, and of the server's.</summary>
    public string LocalMD5 { get; set; } = "";
    public string RemoteMd5 { get; set; } = "";

    /// <summary>Reads what is installed: the list of the last update, else the one that came with the game.</summary>
    public void LoadInstalled()
    {
        var shipped = UtilPath.GetManifestPath(FolderType.ABStreamingAsset, ListName);
        if (!LoadFile(UtilPath.GetManifestPath(FolderType.PersistentDataPath, ListName)) && !LoadFile(shipped))
            throw new InvalidDataException($"{shipped} is missing or damaged.");

        LocalMD5 = UtilFile.ReadFile(UtilPath.GetManifestPath(FolderType.ABStreamingAsset, MD5Name));
    }

    bool LoadFile(string path)
    {
        try
        {
            return UtilFile.IsExistFile(path) && LoadLocal(MainifestToString(UtilFile.ReadFileContent(path)));
        }
        catch (Exception e)
        {
            Logger.LogError($"{path} cannot be read: {e.Message}");
            return false;
        }
    }

    public bool LoadLocal(string text)
    {
        if (Fill(text) is not { } list)
            return false;

        mLocalMd5Data = list;
        return true;
    }

    public bool LoadRemote(string text)
    {
        if (Fill(text) is not { } list)
            return false;

        mRemoteMd5Data = list;
        return true;
    }

    public static string MainifestToString(byte[] bytes) => Encoding.UTF8.GetString(UtilZip.deCompressBytes(bytes));

    // Name, fingerprint, size, name, fingerprint, size ... Null when the last one is incomplete.
    static Dictionary<string, ManifestInfo>? Fill(string text)
    {
        var list = new Dictionary<string, ManifestInfo>();
        var parts = text.Split(',');
        for (var i = 0; i < parts.Length; i += 3)
        {
            if (i + 2 >= parts.Length)
            {
                Logger.LogError("fill error after " + parts[i]);
                return null;
            }

            if (parts[i] != "" && UtilPath.IsInside(parts[i]))
                list[parts[i]] = new ManifestInfo(parts[i + 1], UtilObject.ToInt(parts[i + 2]));
            else
                Logger.LogError($"\"{parts[i]}\" leads out of the game's folders and is left out of the update.");
        }

        return list;
    }

    static byte[] ToBytes(Dictionary<string, ManifestInfo> list) =>
        UtilZip.compressBytes(Encoding.UTF8.GetBytes(string.Join(',', list.Select(file => $"{file.Key},{file.Value.md5},{file.Value.size}"))));

    /// <summary>Whether the owner of the update server has signed its list. Without a key everybody's is taken.</summary>
    public static bool IsSigned(byte[] list, byte[] signature)
    {
        using var key = ECDsa.Create();
        key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(Settings.UpdateKey), out _);
        return key.VerifyData(list, signature, HashAlgorithmName.SHA256, DSASignatureFormat.Rfc3279DerSequence);
    }

    public ManifestInfo? GetManifestInfoByLocal(string name) => mLocalMd5Data.GetValueOrDefault(name);
    public ManifestInfo? GetManifestInfoByRemote(string name) => mRemoteMd5Data.GetValueOrDefault(name);
    public string GetMDByLocal(string name) => GetManifestInfoByLocal(name)?.md5 ?? "";
    public string GetMDByRemote(string name) => GetManifestInfoByRemote(name)?.md5 ?? "";

    public string GetMD5(string name) => GetMDByRemote(name) is { Length: > 0 } remote ? remote : GetMDByLocal(name);

    /// <summary>What the server says about a file, else what is installed.</summary>
    public ManifestInfo? GetInfo(string name) => GetManifestInfoByRemote(name) ?? GetManifestInfoByLocal(name);

    /// <summary>In KB.</summary>
    public int GetSize(string name) => GetInfo(name)?.size ?? 1;

    public bool IsSamveManifestMD5() => LocalMD5 == RemoteMd5;

    public bool IsDownloadFile(string name) => (IsSamveManifestMD5() ? mLocalMd5Data : mRemoteMd5Data).ContainsKey(name);

    /// <summary>Whether a bundle did not come with the game.</summary>
    public bool IsDelete(string path) =>
        VersionRecord.GetBoolStr("AllResourceDelete") ? !path.Contains(UtilPath.LuaAssetBundle) : DelResModel.IsDelete(path);

    /// <summary>The bundles that did not come with the game and have not been downloaded yet.</summary>
    public Queue<string> GetDeleteList(int count)
    {
        var missing = DelResModel.Deleted.Where(name => IsDownloadFile(name) && !UtilFile.IsExistFile(UtilPath.GetLocalPath(name, FolderType.PersistentDataPath)));
        return new Queue<string>(count < 1 ? missing : missing.Take(count));
    }

    /// <summary>Remembers at once that a file has another fingerprint.</summary>
    public void UpdateMD5(string name, string md5)
    {
        if (GetManifestInfoByLocal(name) is not { } info)
            return;

        mLocalMd5Data[name] = info with { md5 = md5 };
        try
        {
            UtilFile.WriteFile(ToBytes(mLocalMd5Data), UtilPath.GetManifestPath(FolderType.PersistentDataPath, ListName));
        }
        catch (Exception e)
        {
            Logger.LogError("error " + e.Message);
        }
    }

    /// <summary>The installed file is not what the list says.</summary>
    public void Forget(string name) => mLocalMd5Data.Remove(name);

    /// <summary>Finds out what has changed: everything while updates are tested. What the server does not know any more stays.</summary>
    public void Diff()
    {
        mNeedList.Clear();
        mOutdated.Clear();
        mNeedSize = 0;
        foreach (var (name, info) in mRemoteMd5Data)
        {
            if ((GameSettings.IsTestUpdate || info.md5 != GetMDByLocal(name)) && !name.Contains("NewManifest"))
                AddDownloadFile(name);
        }

        Logger.Log("getsize " + mNeedSize);
    }

    void AddDownloadFile(string name)
    {
        if (!DelResModel.IsHas(name))
        {
            mOutdated.Add(name);
            return;
        }

        mNeedList.Add(name);
        mNeedSize += GetSize(name);
    }

    public IReadOnlyList<string> GetDownloadList() => mNeedList;

    /// <summary>In KB.</summary>
    public int GetTotalSize() => mNeedSize;

    public string GetTotalSizeStr() => $"资源大小：{(float)mNeedSize / KBPerMB:f2}M";

    /// <summary>Puts the changed files in place; all that are needed have been downloaded.</summary>
    public void InstallUpdate()
    {
        if (mNeedList.Count + mOutdated.Count == 0)
            return;

        var installed = new Dictionary<string, ManifestInfo>(mLocalMd5Data);
        foreach (var (name, info) in mRemoteMd5Data)
            installed[name] = info;
        UpdateFolder.Install(ToBytes(installed), mNeedList, mOutdated);
        mLocalMd5Data = installed;
    }
}
