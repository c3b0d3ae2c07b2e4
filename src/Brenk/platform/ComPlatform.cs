/*
 * Passes the game's requests for shop, accounts and system on to the IPlatform in mPlatform, with
 * arguments and results unchanged. What it adds is the handling of the channel: InitSDK starts the
 * platform, then Init copies a channel that is not empty into GameSettings.Channel, which IsHasSDK
 * reads. SetIsUseAntiAddiction is static and goes through Instance as a typed message with a JSON
 * body.
 */
namespace Brenk;

/// <summary>The one way to the system that the game runs on.</summary>
public sealed class ComPlatform : SingletonMonoBehaviour<ComPlatform>
{
    /// <summary>
    /// Callers see only IPlatform, so another system needs a class of its own and a change here
    /// alone.
    /// </summary>
    readonly IPlatform mPlatform = new PlatformDesktop();

    /// <summary>Builds for tests have no shop behind them.</summary>
    public static bool IsHasSDK() => !GameSettings.Channel.Contains("test_");

    /// <summary>Limits for how long minors may play.</summary>
    public static void SetIsUseAntiAddiction(int ret) =>
        Instance.MotorToPlatform("setIsUseAntiAddiction", Json.Serialize(new Dictionary<string, object?> { ["ret"] = ret }));

    /// <summary>
    /// Asked anew at each read and never stored; PlatformDesktop inherits null from PlatformNoSDK.
    /// </summary>
    public string? Channel => mPlatform.GetChannelId();

    /// <summary>Takes over the channel that the shop names.</summary>
    public void Init()
    {
        Logger.LogInfo("ComPlatform Channel " + Channel);
        // The pattern rejects null and "" alike, so without a shop the channel that was configured
        // before stays in force.
        if (Channel is { Length: > 0 } channel)
            GameSettings.Channel = channel;
    }

    /// <summary>
    /// Looks at the platform's own answer, not at GameSettings.Channel, which can be filled while
    /// this is false.
    /// </summary>
    public bool IsHasChannel() => Channel is { Length: > 0 };

    public void InitSDK()
    {
        // Comes before Init, so that a platform can learn its channel while it starts.
        mPlatform.InitSDK();
        Init();
    }

    public string? GetChannelId() => mPlatform.GetChannelId();
    public string GetSdkVersion() => mPlatform.GetSdkVersion();
    public string GetGameName() => mPlatform.GetGameName();
    public void Quit(string data) => mPlatform.Quit(data);
    /// <summary>
    /// On the desktop this stores the delay in PlatformDesktop.Again, with negative values raised
    /// to 0, and then quits the engine.
    /// </summary>
    public void Restart(int miliSeconds) => mPlatform.Restart(miliSeconds);
    public void Install(string path) => mPlatform.Install(path);
    public void GoUpdatePackage(string downloadUrl, string title, string updateTip) => mPlatform.GoUpdatePackage(downloadUrl, title, updateTip);
    public void Login(string data) => mPlatform.Login(data);
    public void LoginResult(string data) => mPlatform.LoginResult(data);
    public void Logout(string data) => mPlatform.Logout(data);
    public void OnLogOut(string data) => mPlatform.OnLogOut(data);
    public void SwitchAccount() => mPlatform.SwitchAccount();
    public void SubmitRoleData(string data) => mPlatform.SubmitRoleData(data);
    public string? GetBirthdayFromSDK() => mPlatform.GetBirthdayFromSDK();
    public void Pay(string data) => mPlatform.Pay(data);
    public void PayResult(string data) => mPlatform.PayResult(data);
    public void CheckPay() => mPlatform.CheckPay();
    public void InitAD() => mPlatform.InitAD();
    public void PlayAD() => mPlatform.PlayAD();
    public void ClearNotification() => mPlatform.ClearNotification();
    /// <summary>
    /// 0 on the desktop, where nothing measures it.
    /// </summary>
    public int GetNetSpeed() => mPlatform.GetNetSpeed();
    public int GetUseMemory() => mPlatform.GetUseMemory();
    public Rect GetSafeArea() => mPlatform.GetSafeArea();
    public void OnSaveImageToAlbum(string fileName, LuaFunction? callback) => mPlatform.OnSaveImageToAlbum(fileName, callback);
    public void MotorToPlatform(string type, string data) => mPlatform.MotorToPlatform(type, data);
    public void JavaToMotor(string data) => mPlatform.JavaToMotor(data);

    public void SendNotification(string title, string content, int time, bool isLoop, int id, int schedule) =>
        mPlatform.SendNotification(title, content, time, isLoop, id, schedule);

    public void ReportChat(string content, string type, string accountId, string accountName, int level, string serverId, string serverName) =>
        mPlatform.ReportChat(content, type, accountId, accountName, level, serverId, serverName);
}
