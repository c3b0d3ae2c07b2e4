namespace Brenk;

/// <summary>One buff. Times are seconds.</summary>
public sealed class ConfigItemCfgBuff : IConfigItem
{
    public string? name { get; init; }
    public string? des { get; init; }
    public float probability { get; init; }               // 0.25 is one in four, 0 is always
    public float delay { get; init; }                     // before it begins
    [Enum(typeof(eMathType))] public int mathType { get; init; }
    public float value { get; init; }
    public float duration { get; init; }
    [BattleAttributeType] public int type { get; init; }  // its kind; most kinds are the attribute that they change
    public int overlayType { get; init; }                 // its group: row of CfgBuffRule
    public int limit { get; init; }                       // of this buff on one unit; 0: any number
    public float interval { get; init; }                  // from one effect to the next
    [Enum(typeof(eBuffExecuteType))] public int buffType { get; init; }
    public int targetSelect { get; init; }                // not 0: for whom the skill hits, otherwise for the caster
    public string? tip { get; init; }
    public float maxValue { get; init; }                  // 0: no limit
    public int tipNum { get; init; }
    public int priority { get; init; }                    // within its group
    public List<int>? ignoreBuff { get; init; }           // what it keeps away, in group 33
    public int debuff { get; init; }
    public int cantRemove { get; init; }                  // 1: groups 31, 32 and 999998 and action 4 leave it; much else does not
    public int isCantSteal { get; init; }
    public int isCantTransfer { get; init; }
    public int debuffHP { get; init; }
    public float scale { get; init; }
    public float height { get; init; }
    public int effect { get; init; }                      // row of CfgEffect, as long as it lasts
    public string? Icon { get; init; }
    public int isDisplayIcon { get; init; }               // 0: its icon shows
    public int enterFx { get; init; }                     // rows of CfgEffect, this and exitFx
    public int exitFx { get; init; }
    public int state { get; init; }                       // the clip that its owner plays
    public int effectColor { get; init; }                 // row of CfgBuffColor
    public float colorPreTime { get; init; }              // how the tint comes and goes
    public float colorSurTime { get; init; }
    public int targetType { get; init; }                  // only for units of this defence; -1: for all
    public int IsFxTakeTurn { get; init; }                // not 0: its effect takes turns with others
    public string? animName { get; init; }                // clip or model, by its kind
    public List<int>? listInt { get; init; }              // numbers that mean what its kind makes of them
    public List<float>? listFloat { get; init; }
    public List<int>? listCondID { get; init; }           // rows of CfgPVPCondition, all must hold for listActionID
    public List<int>? listActionID { get; init; }         // rows of CfgBuffAction when it begins
    public int controllBuff { get; init; }                // 1: takes control of its owner
    public List<int>? listActionIDExit { get; init; }     // the same when it ends
    public List<int>? ListTriggerEffect { get; init; }    // rows of CfgTriggerEffect
    public int IsCanAddToAll { get; init; }               // 1: even for those who leave already
}
