using System.Runtime.InteropServices;

namespace Brenk;

/// <summary>What a skill is in either battle: its row, when it is cast, how long it takes.</summary>
[Lua]
public abstract class SkillBase : Logic
{
    ComTriggerEffect? mComTriggerEffect;

    public int SkillConfigId { get; protected init; }
    public virtual int GetSkillId() => SkillConfigId;

    public ConfigItemCfgSkill? Config => field ??= ConfigMgr.GetSkillConfig().GetItem(SkillConfigId);

    /// <summary>No cast brings more of anything: a slip in a table must not stop the game.</summary>
    public const int MostAtOnce = 100;

    /// <summary>Shots or whatever else one cast makes.</summary>
    internal int Count => Math.Min(Config?.count ?? 0, MostAtOnce);

    /// <summary>The list of its owner's skills that it stands in.</summary>
    public eSkillTriggerType SkillTriggerType { get; set; }
    public bool IsNormalSkill => SkillTriggerType == eSkillTriggerType.NormalSkill;
    public bool IsProbabilitySkill => SkillTriggerType == eSkillTriggerType.ProbabilitySkill;

    /// <summary>How it looks; null where its row says so.</summary>
    public virtual ConfigSkillRenderItem? GetRenderConfig() => null;

    /// <summary>In a hundred.</summary>
    public int Probability { get; set; }
    public abstract int GetRealProbability();

    /// <summary>Frames that a cast and the pause after it take at the present attack speed.</summary>
    public float ExecuteFrame { get; set; } = 10;
    public float WaitFrame { get; set; } = 30;

    /// <summary>The same as the table has them.</summary>
    public int ConfigExecuteFrame { get; set; } = 10;
    public int ConfigWaitFrame { get; set; } = 30;

    public bool IsHasCDPointData => Config?.cdPoint != null;
    public int CDPointDataCount => Config?.cdPoint?.Count ?? 0;
    public int GetCDPointValue(int index) => Config!.cdPoint![index];
    public float GetCDPointValueByPercent(int index) => GetCDPointValue(index) * 0.01f;

    /// <summary>Which of the buffs that its hits can bring, this one does.</summary>
    public virtual ReadOnlySpan<int> ChooseHitBuffs(List<int> buffs) => CollectionsMarshal.AsSpan(buffs);

    /// <summary>Makes what the skill sets off besides its own work.</summary>
    public void InitTriggerEffect(AttributeBase en, IBattleData battleDatas)
    {
        mComTriggerEffect = new ComTriggerEffect();
        mComTriggerEffect.InitByList(en, Config?.triggerEffect, this, battleDatas);
        mComTriggerEffect.InitByIDList(en, Config?.triggetEffectIDList, this, battleDatas);
    }

    /// <summary>The next hits are those of this bullet, of all that the cast has sent.</summary>
    public void SetTriggerEffectIndex(eTriggerTimeType type, int bulletIndex) => mComTriggerEffect?.SetDamageIndex(type, bulletIndex);

    /// <summary>Whether anything came of it.</summary>
    public bool RunTriggerEffect(eTriggerTimeType timeType, AttributeBase en, IBattleData battleDatas, params ReadOnlySpan<object?> datas) =>
        mComTriggerEffect?.RunTriggerEffect(timeType, en, battleDatas, false, datas) ?? false;
}
