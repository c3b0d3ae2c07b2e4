namespace Brenk;

/// <summary>What the game asks of the system that it runs on, and of the shop that it was bought in.</summary>
public interface IPlatform
{
    void InitSDK();

    /// <summary>The shop's name for this build; null without one.</summary>
    string? GetChannelId();

    string GetSdkVersion();
    string GetGameName();

    void Quit(string data);
    void Restart(int miliSeconds);
    void Install(string path);

    /// <summary>This game is too old: shows where the new one is.</summary>
    void GoUpdatePackage(string downloadUrl, string title, string updateTip);

    // Players
    void Login(string data);
    void LoginResult(string data);
    void Logout(string data);
    void OnLogOut(string data);
    void SwitchAccount();
    void SubmitRoleData(string data);
    string? GetBirthdayFromSDK();
    void ReportChat(string content, string type, string accountId, string accountName, int level, string serverId, string serverName);

    // Purchases and adverts
    void Pay(string data);
    void PayResult(string data);
    void CheckPay();
    void InitAD();
    void PlayAD();

    // Notifications of the system
    void SendNotification(string title, string content, int time, bool isLoop, int id, int schedule);
    void ClearNotification();

    // The machine
    int GetNetSpeed();
    int GetUseMemory();

    /// <summary>The pixels that no notch covers.</summary>
    Rect GetSafeArea();

    void OnSaveImageToAlbum(string fileName, LuaFunction? callback);

    /// <summary>Sends a typed message to the system's side of the game.</summary>
    void MotorToPlatform(string type, string data);

    /// <summary>Takes one from there.</summary>
    void JavaToMotor(string data);
}
