namespace Brenk;

/// <summary>What a skill or a buff sets off besides its own work, by the moment at which it does.</summary>
public sealed class ComTriggerEffect
{
    readonly Dictionary<eTriggerTimeType, List<TriggerAction>> mTriggerDictionary = [];
    readonly Dictionary<eTriggerTimeType, int> mDamageIndices = [];

    /// <summary>Which of the hits of a cast it is, from 0, that sets off what comes next.</summary>
    public void SetDamageIndex(eTriggerTimeType type, int index) => mDamageIndices[type] = index;

    /// <summary>From the row of the skill: lists of a moment, a kind and its values.</summary>
    public void InitByList(AttributeBase en, List<object>? list, SkillBase sourceSkill, IBattleData battleDatas)
    {
        foreach (var entry in list ?? [])
        {
            var values = ((IEnumerable<object?>)entry).ToList();
            var kind = (eTriggerType)UtilObject.ToInt(values[1]);
            if (Make(kind, sourceSkill.SkillConfigId, values.Skip(2).Select(UtilObject.ToFloat).ToList(), sourceSkill, battleDatas) is { } action)
                Add(en, (eTriggerTimeType)UtilObject.ToInt(values[0]), action);
        }
    }

    /// <summary>From rows of their own.</summary>
    public void InitByIDList(AttributeBase en, List<int>? idList, SkillBase? sourceSkill, IBattleData battleDatas)
    {
        foreach (var id in idList ?? [])
        {
            if (ConfigMgr.GetConfigCfgTriggerEffect().GetItem(id) is not { } row || Make((eTriggerType)row.triggetEffectType, 0, null, sourceSkill, battleDatas) is not { } action)
                continue;

            action.Init(row);
            Add(en, (eTriggerTimeType)row.triggetTimeType, action);
        }
    }

    /// <summary>A kind that does not exist is left out; the rest of the battle goes on.</summary>
    static TriggerAction? Make(eTriggerType kind, int skillId, List<float>? values, SkillBase? sourceSkill, IBattleData battleDatas)
    {
        try
        {
            return TriggerAction.GetTriggerAction(kind, skillId, values, sourceSkill, battleDatas);
        }
        catch (InvalidDataException e)
        {
            Logger.LogError(e.Message);
            return null;
        }
    }

    void Add(AttributeBase en, eTriggerTimeType timeType, TriggerAction action)
    {
        if (!mTriggerDictionary.TryGetValue(timeType, out var actions))
        {
            mTriggerDictionary[timeType] = actions = [];
            if (timeType == eTriggerTimeType.DamageAddBuff)
                en.AddTrigger<TriggerTimeDamageAddBuff>();
            else if (timeType == eTriggerTimeType.SkillCast)
                en.AddTrigger<TriggerTimeCastSkill>();
        }

        actions.Add(action);
    }

    /// <summary>Whether anything came of it. With isRunSingle, the first success is enough.</summary>
    public bool RunTriggerEffect(eTriggerTimeType timeType, AttributeBase en, IBattleData battleDatas, bool isRunSingle, ReadOnlySpan<object?> datas)
    {
        if (!mTriggerDictionary.TryGetValue(timeType, out var actions))
            return false;

        var isDone = false;
        var index = mDamageIndices.GetValueOrDefault(timeType);
        foreach (var action in actions)
        {
            if (action.CountLimit >= 1 && index >= action.CountLimit)
                continue;

            isDone |= action.Run(en, battleDatas, datas);
            if (isDone && isRunSingle)
                break;
        }

        return isDone;
    }
}
