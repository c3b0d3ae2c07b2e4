/*
 * Sets up an ally from his row of the table and limits his stay. InitAttri puts AI, category and
 * attack skill on top of what the tower sets up, LoadConfig fills looks, attack type and time, and
 * SkillSummonAlly restarts that time through ResetLiveTime when it is cast again.
 */
namespace Brenk;

/// <summary>Somebody whom a skill has called to the player's side for a while.</summary>
public sealed class AttributeAlly : AttributeTower
{
    /// <summary>Seconds that it stays.</summary>
    public float liveTime { get; private set; }

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        SetAI(AIKinds.SummonAlly);
        Category = eEntityCategory.SummonAlly;
        if (ConfigMgr.GetSummonAlly().GetItem(configId) is { } row && SkillMgr.Instance.GetSkill(row.attackSkill) is { } skill)
            Skills!.AddSkill(eSkillTriggerType.NormalSkill, skill);
    }

    public override void LoadConfig()
    {
        if (ConfigMgr.GetSummonAlly().GetItem(ConfigId) is not { } row)
            return;

        ViewAssetPath = UtilBattle.GetRolePath(row.effectRes ?? "");
        AttackType = row.attackType;
        liveTime = row.liveTime;
        // Reads liveTime, so it must come after the line that sets it.
        ResetLiveTime();
    }

    /// <summary>Stays as long again.</summary>
    public void ResetLiveTime() => SetDisappearTime(BattleModel.Instance.Now, UtilBattle.GetFrameByTime(liveTime));

    protected override void OnDispose()
    {
        base.OnDispose();
        liveTime = 0;
    }
}
