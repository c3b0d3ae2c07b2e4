/*
 * Puts an obstacle on the defending side, with an optional skill and a limited lifetime.
 * LoadConfig copies the shape of its range from the row, and IsTarget measures an entity against
 * that shape when ObstacleMgr asks.
 */
namespace Brenk;

/// <summary>Something that stands in the guests' way.</summary>
public sealed class AttributeObstacle : AttributeEntity
{
    public eRangeType RangeType { get; set; } = eRangeType.Circle;
    public float RangeWidth { get; set; }
    public float RangeHeight { get; set; }

    public override bool IsAngleOkNow() => true;

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        Category = eEntityCategory.Obstacle;
        AddComp<ComTarget>();
    }

    public override void LoadConfig()
    {
        SetAI(AIKinds.Obstacle);
        AddComp<ComPVESkills>();
        AddComp<ComDamage>();
        AddComp<ComAttack>();
        Side = eBattleSide.Defense;
        // Without a row the AI, components and side are already in place, but the range keeps its
        // size of 0 and neither skill nor lifetime is set.
        if (ConfigMgr.GetCofigObstacle().GetItem(ConfigId) is not { } row)
            return;

        ViewAssetPath = UtilBattle.GetRolePath(row.effectRes ?? "");
        AttackType = row.attackType;
        RangeType = (eRangeType)(int)row.rangeType;
        RangeWidth = row.rangeWidth;
        RangeHeight = row.rangeHeight;
        if (row.attackSkill > 0)
            Skills!.AddSkill(eSkillTriggerType.NormalSkill, row.attackSkill, 1);
        SetDisappearTime(BattleModel.Instance.Now, UtilBattle.GetFrameByTime(row.livetime));
    }

    /// <summary>Whether it holds this one.</summary>
    public bool IsTarget(AttributeEntity target)
    {
        var range = GetComp<ComTarget>()!;
        // Handed over before each test, so a change to the three range properties counts from the
        // next question on.
        range.SetRange(RangeType, RangeWidth, RangeHeight);
        return range.IsInRange(PosCurrent, target.PosCurrent, target.HitRadius);
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        RangeType = eRangeType.Circle;
        RangeWidth = 0;
        RangeHeight = 0;
    }
}
