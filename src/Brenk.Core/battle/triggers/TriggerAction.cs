namespace Brenk;

/// <summary>One thing that a skill or a buff sets off. Each battle has further kinds of its own.</summary>
public abstract class TriggerAction
{
    public SkillBase? SourceSkill { get; private set; }
    public List<float> Values { get; private set; } = [];
    public ConfigItemCfgTriggerEffect? Config { get; private set; }

    public static TriggerAction GetTriggerAction(eTriggerType triggerType, int skillID, List<float>? values, SkillBase? sourceSkill, IBattleData datas)
    {
        var action = datas.MakeTriggerAction(triggerType) ?? triggerType switch
        {
            eTriggerType.AddDamage => new TriggerActionAddDamage(),
            eTriggerType.AddBuffWithCondition => new TriggerActionAddBuffWithCondition(),
            _ => throw new InvalidDataException($"trigger effect error skillID {skillID} triggerType {(int)triggerType}"),
        };
        action.SourceSkill = sourceSkill;
        action.Values = values ?? [];
        return action;
    }

    /// <summary>Of the hits that one cast brings, only so many set it off; 0: all.</summary>
    public int CountLimit => Config?.CountLimit ?? 0;

    public virtual void Init(ConfigItemCfgTriggerEffect cfg) => Config = cfg;

    public bool IsCondValid(AttributeBase en, IBattleData battleDatas) =>
        Config?.listCond is not { Count: > 0 } conditions || battleDatas.IsCondValid(conditions, en, SourceSkill);

    /// <summary>Whether it did its work.</summary>
    public abstract bool Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas);
}
