/*
 * Passes what scripts ask for to the platform layer, the device and the analytics, mostly in a
 * single step. Role turns alternating names and values into one JSON text for SubmitRoleData and
 * CallPay: "Id", "7", "Lv", null gives Id "7" and Lv "". It needs an even count and no name twice,
 * or it throws. Only Capture runs on over later frames: it checks the name, GetReadCapturePath
 * resolves it, and CaptureSteps writes the picture and then calls the script.
 */
namespace Brenk;

// The machine and the services around the game.
public static partial class UtilLua
{
    /// <summary>
    /// The pause between writing a picture and calling the script. It is a fixed time, so a larger
    /// value delays each Capture callback by as much.
    /// </summary>
    const float SecondsToWrite = 3;

    /// <summary>
    /// Read anew at each use, so this class keeps no instance of its own.
    /// </summary>
    static ComPlatform Platform => ComPlatform.Instance;

    public static void LoginInPlatform(string data) => Platform.Login(data);
    public static void PlatformSwitchAccount() => Platform.SwitchAccount();
    public static void UserQuit() => Platform.Quit("UserQuit");

    /// <summary>Starts the game anew, while there are updates with newly downloaded scripts.</summary>
    public static void PlatformRestart(int miliseconds)
    {
        UtilLog.LogInfo("PlatformRestart");
        // Marks only the entry of the script bundle, and does so before Restart, so that the mark
        // is set by the time the game starts again.
        if (GameSettings.IsResourceUpdate)
            ManifestModel.Instance.UpdateMD5(UtilPath.LuaAssetBundle, ManifestModel.FetchAgain);
        Platform.Restart(miliseconds);
    }

    /// <summary>Tells the shop who is playing.</summary>
    public static void SubmitRoleData(string id, string lv, string sex, string name, string serverId, string serverName, string partyName,
        string roleType, string vipLv, string diamon, string moneyType, string createTime, string summitType, string custom) =>
        Platform.SubmitRoleData(Role("Id", id, "Lv", lv, "sex", sex, "name", name, "serverId", serverId, "serverName", serverName, "partyName", partyName,
            "roleType", roleType, "vipLv", vipLv, "diamon", diamon, "moneyType", moneyType, "summitType", summitType, "createTime", createTime, "custom", custom));

    /// <summary>Asks the shop to sell something.</summary>
    public static void CallPay(string amount, string serverId, string serverName, string roleId, string roleLevel, string roleName,
        string productId, string productName, string productDesc, string strExchange, string custom) =>
        Platform.Pay(Role("amount", amount, "serverId", serverId, "serverName", serverName, "roleId", roleId, "roleLevel", roleLevel, "roleName", roleName,
            "productId", productId, "productName", productName, "productDesc", productDesc, "strExchange", strExchange, "custom", custom));

    // Names and values take turns. What they say belongs to the player, so no log has it.
    static string Role(params string?[] fields) =>
        Json.Serialize(fields.Chunk(2).ToDictionary(field => field[0]!, object? (field) => field[1] ?? ""));

    public static void CheckPay() => Platform.CheckPay();

    public static void ReportChat(string content, string type, string accountId, string accountName, int level, string serverId, string serverName) =>
        Platform.ReportChat(content, type, accountId, accountName, level, serverId, serverName);

    public static void SendNotification(string title, string content, int t, bool isLoop, int id, int schedule = 86400) =>
        Platform.SendNotification(title, content, t, isLoop, id, schedule);

    public static void ClearNotification() => Platform.ClearNotification();
    public static string GetGameName() => Platform.GetGameName();
    /// <summary>
    /// Null becomes an empty text here, so scripts need no test for nil.
    /// </summary>
    public static string GetBirthdayFromSDK() => Platform.GetBirthdayFromSDK() ?? "";
    public static void MotorToNative(string type, string data) => Platform.MotorToPlatform(type, data);

    public static string GetDeviceUid() => Device.Id;
    /// <summary>
    /// The test heeds case and looks anywhere in the name: "&lt;unknown&gt;" gives the model
    /// instead, while "Unknown" is returned as it is.
    /// </summary>
    public static string GetDeviceName() => Device.Name.Contains("unknown") ? Device.Model : Device.Name;
    public static string GetDeviceModel() => Device.Model;
    public static string GetChannelId() => GameSettings.Channel;
    public static string GetPlatformName() => MotorFunction.GetPlatform();
    public static void DoShake() => PlatformNoSDK.Lacks("motor that shakes it");

    /// <summary>There are no branches to tell about.</summary>
    public static string GetBranchInfoDesc() => "";

    // Pictures of the game.

    /// <summary>Puts one among the user's own; its name is the time.</summary>
    public static void CaptureToAlbum(string fileName, LuaFunction? function) =>
        Platform.OnSaveImageToAlbum($"Screenshot_{GetCurTime()}.png", function);

    /// <summary>Writes one into the folder of the player's data, where only pictures may be replaced, and calls a moment later.</summary>
    public static void Capture(string filePath, LuaFunction? function)
    {
        // Tested before anything starts, so a wrong name fails in the caller's own call and the
        // function is not called. Case does not matter: "a.PNG" passes, "a.png.txt" does not.
        if (!filePath.EndsWith(".png", StringComparison.OrdinalIgnoreCase))
            throw new ArgumentException($"\"{filePath}\" does not end in \".png\".");
        // The path is resolved here, as an argument, and not inside the routine. A path that leads
        // out therefore throws to the script at once, before a routine exists.
        Starter.Instance.StartRoutine(CaptureSteps(GetReadCapturePath(filePath), function));
    }

    /// <summary>
    /// Stays relative, because Capture adds the folder itself. A script passes this form to Capture
    /// and uses GetReadCapturePath to find the file afterwards.
    /// </summary>
    public static string GetWriteCapturePath(string path) => path;

    /// <summary>
    /// "shots/a.png" becomes the data folder followed by "/shots/a.png". Whether the file exists is
    /// not checked. Capture writes through this same method, so reading and writing agree on the
    /// place.
    /// </summary>
    public static string GetReadCapturePath(string path) =>
        UtilPath.IsInside(path) ? $"{Folders.PersistentData}/{path}" : throw new ArgumentException($"\"{path}\" leads out of the player's folder.");

    /// <summary>
    /// An iterator: none of its body runs until the routine is first advanced.
    /// </summary>
    static IEnumerator<Wait?> CaptureSteps(string path, LuaFunction? function)
    {
        // The screen is complete only once the frame has been drawn; written earlier, the picture
        // could lack parts of it.
        yield return Wait.EndOfFrame;
        PlatformDesktop.WriteScreen(path);
        yield return Wait.Seconds(SecondsToWrite);

        // CallOnce also lets the function go, even when it throws, so the handle must not be used
        // after this. Without a function the picture is still written.
        function?.CallOnce();
    }

    // Whoever counts players is told by the analytics, when they are on.

    public static void Game_Register(string account, int gender, string age, string serverId, string accountType, string rolename) =>
        Analytics.Send("register", "account", account, "gender", gender, "age", age, "serverId", serverId, "accountType", accountType, "rolename", rolename);

    /// <summary>
    /// The first text names the event, then names and values take turns as in Role, but numbers are
    /// handed over as numbers. The parameter genders goes out as "gender", the same name that
    /// Game_Register uses.
    /// </summary>
    public static void Game_Login(string account, int genders, string age, string serverId, int level, string rolename) =>
        Analytics.Send("login", "account", account, "gender", genders, "age", age, "serverId", serverId, "level", level, "rolename", rolename);

    public static void Game_SetPayment(string transactionId, string paymentType, string currencyType, float currencyAmount,
        float virtualCoinAmount, string iapName, int iapAmount, int level) =>
        Analytics.Send("payment", "transactionId", transactionId, "paymentType", paymentType, "currencyType", currencyType,
            "currencyAmount", currencyAmount, "virtualCoinAmount", virtualCoinAmount, "iapName", iapName, "iapAmount", iapAmount, "level", level);

    // Kept for scripts: there is nobody to share with.
    public static void InitShare(string playerID, string appKey, string appSecret, LuaTable luaShareMgr) { }
    public static void TestShare() { }
    /// <summary>
    /// Like the other share methods it returns at once and reads none of its arguments, so a script
    /// must not wait for an answer.
    /// </summary>
    public static void ShareByPlatform(string text, string title, string imgUrl, string imgPath, string url, string comment, int shareType, int paltformType) { }
    public static void ShareByShowList(string text, string title, string imgUrl, string imgPath, string url, string comment, int shareType, LuaTable typeList, float x, float y) { }
}
