namespace Brenk;

// Films and voices.
public static partial class UtilLua
{
    /// <summary>Shows a film over a part of a screen. The function hears how it goes: the number of an event and of an error.</summary>
    public static void PlayVideo(string path, SceneObject parent, LuaFunction? call) => BrenkVideoPlayer.Instance.Play(
        new BrenkVideoData(path, parent, call == null ? null : (what, error) => call.Call(what, error)));

    public static void CloseVideo() => BrenkVideoPlayer.Instance.Close();

    // Voice messages can be switched off; then nothing happens.
    static BrenkVoice? Voice => GameSettings.IsVoice ? BrenkVoice.Instance : null;

    /// <summary>The table's functions hear how everything ended.</summary>
    public static void InitVoice(string playerID, string appID, string appKey, LuaTable luaVoiceMgr) => Voice?.Init(playerID, appID, appKey, luaVoiceMgr);

    public static string StartRecord() => Voice?.StartRecording() ?? "";
    public static void StopRecord(string filePath) => Voice?.StopRecording(filePath);
    public static void UploadRecord(string filePath) => Voice?.UploadRecordedFile(filePath);
    public static void DownloadRecord(string fileID) => Voice?.DownloadRecordedFile(fileID);
    public static void PlayVoice(string filePath) => Voice?.PlayRecordedFile(filePath);
    public static void StopPlayVoice() => Voice?.StopPlay();
    public static void Voice2Text(string fileID) => Voice?.VoiceToChianese(fileID);
    public static int GetVoiceSec(string filePath) => Voice?.GetFileSecond(filePath) ?? 0;

    /// <summary>How loud the player speaks, 0 to 1.</summary>
    public static float GetVolumePercent() => BrenkVoice.Instance.GetVolumnPercent();
}
