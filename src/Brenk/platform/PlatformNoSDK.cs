/*
 * Gives IPlatform a default for every member: it does nothing, returns an empty value, or notes
 * once through Lacks what is missing, so a subclass such as PlatformDesktop overrides only what
 * its system can do. Login and logout still work, because they run through CallLogin into the Lua
 * login controller. Messages leave by MotorToPlatform and arrive by JavaToMotor, which keeps the
 * notch for GetSafeArea and hands other types to Lua.
 */
namespace Brenk;

/// <summary>Answers for a system that has no shop and no accounts.</summary>
public class PlatformNoSDK : IPlatform
{
    const string LoginScript = "Module/Login/LoginController.lua";

    /// <summary>
    /// Static, so a lack is logged once per process, however many platforms are made.
    /// </summary>
    static readonly HashSet<string> mTold = [];

    float mNotch;

    /// <summary>Says once that scripts have asked for something that is not here.</summary>
    public static void Lacks(string what)
    {
        // Add returns false for a text that is already in the set, which keeps repeated calls out
        // of the log.
        if (mTold.Add(what))
            Logger.LogInfo($"This system has no {what}: the game goes on without.");
    }

    public virtual void InitSDK() { }
    public virtual string? GetChannelId() => null;
    public virtual string GetSdkVersion() => "";
    public virtual string GetGameName() => ConstString.GameName;

    public virtual void Quit(string data) { }
    /// <summary>
    /// Without a process to start anew, this only takes the player back through the script's
    /// logout; PlatformDesktop replaces it.
    /// </summary>
    public virtual void Restart(int miliSeconds) => OnLogOut("restart");
    public virtual void Install(string path) { }
    public virtual void GoUpdatePackage(string downloadUrl, string title, string updateTip) { }

    /// <summary>Without accounts everybody is who he says; the game server has to look closer.</summary>
    public virtual void Login(string data) => LoginResult(data);
    public virtual void LoginResult(string data) => CallLogin("LoginController.SDKLoginResult", data);
    public virtual void OnLogOut(string data) => CallLogin("LoginController.Logout", data);
    public virtual void Logout(string data) { }
    public virtual void SwitchAccount() => Lacks("accounts");
    public virtual void SubmitRoleData(string data) { }
    public virtual string? GetBirthdayFromSDK() => null;
    public virtual void ReportChat(string content, string type, string accountId, string accountName, int level, string serverId, string serverName) => Lacks("anybody who watches the talk");

    public virtual void Pay(string data) => Lacks("purchases");
    public virtual void PayResult(string data) { }
    public virtual void CheckPay() { }
    public virtual void InitAD() { }
    public virtual void PlayAD() { }

    public virtual void SendNotification(string title, string content, int time, bool isLoop, int id, int schedule) => Lacks("notifications");
    public virtual void ClearNotification() { }

    public virtual int GetNetSpeed() => 0;
    public virtual int GetUseMemory() => 0;
    /// <summary>
    /// The notch is taken off both sides to keep the area centred: with a notch of 80 on a screen
    /// 1920 wide, it starts at 80 and is 1760 wide.
    /// </summary>
    public virtual Rect GetSafeArea() => new(mNotch, 0, Screen.Width - 2 * mNotch, Screen.Height);
    public virtual void OnSaveImageToAlbum(string fileName, LuaFunction? callback) { }

    /// <summary>
    /// The data goes in as a string, so a caller's JSON is escaped inside the outer JSON and has to
    /// be parsed a second time.
    /// </summary>
    public void MotorToPlatform(string type, string data) =>
        CallMotorToPlatform(type, Json.Serialize(new Dictionary<string, object?> { ["type"] = type, ["data"] = data }));

    // Messages may hold what belongs to the player alone, so only their kind is logged.
    protected virtual void CallMotorToPlatform(string type, string json) => Logger.LogInfo("CallMotorToPlatform " + type);

    public void JavaToMotor(string data)
    {
        // A message that is no JSON object, or whose type is missing, empty or no string, is
        // dropped without a log entry.
        if (Json.Deserialize(data) is not Dictionary<string, object?> message || message.GetValueOrDefault("type") is not string { Length: > 0 } type)
            return;

        Logger.LogInfo(" data " + type);
        // Data that is not a string becomes null here, and the receiver gets that null.
        var content = message.GetValueOrDefault("data") as string;
        if (type == "notchScreen")
            TakeNotch(content);
        else
            Facade.DispatchLuaCtrl(ConstCtrl.OnJavaToMotor, type, content);
    }

    void TakeNotch(string? content)
    {
        // Content that yields no dictionary leaves the earlier notch in place.
        if (Json.Deserialize(content) is Dictionary<string, object?> notch)
            mNotch = UtilObject.ToInt(notch.GetValueOrDefault("right"));
    }

    static void CallLogin(string function, string data)
    {
        // The script has to be loaded before one of its functions can be called by name.
        LuaMgr.Instance.RequireFile(LoginScript);
        LuaMgr.Instance.CallFunction(function, data);
    }
}
