namespace Brenk;

/// <summary>One thing that a skill or a buff sets off. Which kinds there are, each battle knows.</summary>
public abstract class TriggerAction
{
    public SkillBase? SourceSkill { get; private set; }
    public List<float> Values { get; private set; } = [];
    public ConfigItemCfgTriggerEffect? Config { get; private set; }

    public static TriggerAction GetTriggerAction(eTriggerType triggerType, int skillID, List<float>? values, SkillBase? sourceSkill, IBattleData datas)
    {
        var action = datas.MakeTriggerAction(triggerType) ?? throw new InvalidDataException($"trigger effect error skillID {skillID} triggerType {(int)triggerType}");
        action.SourceSkill = sourceSkill;
        action.Values = values ?? [];
        return action;
    }

    /// <summary>Of the hits that one cast brings, only so many set it off; 0: all.</summary>
    public int CountLimit => Config?.CountLimit ?? 0;

    public virtual void Init(ConfigItemCfgTriggerEffect cfg) => Config = cfg;

    /// <summary>Whether it did its work.</summary>
    public abstract bool Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas);
}
