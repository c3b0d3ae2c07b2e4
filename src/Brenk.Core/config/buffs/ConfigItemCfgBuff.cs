namespace Brenk;

/// <summary>One buff. Times are seconds.</summary>
public sealed class ConfigItemCfgBuff : IConfigItem
{
    public string? name { get; init; }
    public string? des { get; init; }
    public float probability { get; init; }
    public float delay { get; init; }
    public int mathType { get; init; }
    public float value { get; init; }
    public float duration { get; init; }
    public int type { get; init; }
    public int overlayType { get; init; }
    public int limit { get; init; }
    public float interval { get; init; }
    public int buffType { get; init; }
    public int targetSelect { get; init; }
    public string? tip { get; init; }
    public float maxValue { get; init; }
    public int tipNum { get; init; }
    public int priority { get; init; }
    public List<int>? ignoreBuff { get; init; }
    public int debuff { get; init; }
    public int cantRemove { get; init; }
    public int isCantSteal { get; init; }
    public int isCantTransfer { get; init; }
    public int debuffHP { get; init; }
    public float scale { get; init; }
    public float height { get; init; }
    public int effect { get; init; }
    public string? Icon { get; init; }
    public int isDisplayIcon { get; init; }
    public int enterFx { get; init; }
    public int exitFx { get; init; }
    public int state { get; init; }
    public int effectColor { get; init; }
    public float colorPreTime { get; init; }
    public float colorSurTime { get; init; }
    public int targetType { get; init; }
    public int IsFxTakeTurn { get; init; }
    public string? animName { get; init; }
    public List<int>? listInt { get; init; }
    public List<float>? listFloat { get; init; }
    public List<int>? listCondID { get; init; }
    public List<int>? listActionID { get; init; }
    public int controllBuff { get; init; }
    public List<int>? listActionIDExit { get; init; }
    public List<int>? ListTriggerEffect { get; init; }
    public int IsCanAddToAll { get; init; }
}
