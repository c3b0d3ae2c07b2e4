namespace Brenk;

/// <summary>Asks which version is the newest. Without an update server the game answers itself, from the record that came with it.</summary>
public sealed class TaskPackage : TaskBase
{
    protected override void OnStart()
    {
        NativePanel.Instance?.SetText("检查版本信息...");
        var name = $"Server/{GameSettings.Channel}.json";
        GameSettings.VersionJson = (Assets.BuiltIn.Load(name) as TextAsset)?.Text;
        VersionRecord.Values = Json.Deserialize(GameSettings.VersionJson) as Dictionary<string, object?>;
        if (VersionRecord.Values == null)
            Logger.LogWarning($"{name} is missing or damaged: the game starts with its own settings.");

        GameSettings.IsNeedFPS = VersionRecord.GetBoolStr("IsDebug");
        GameSettings.InitByVersion();
    }

    protected override bool IsWait() => false;
}
