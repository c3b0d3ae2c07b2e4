namespace Brenk;

/// <summary>Something to look at, for a while. It does nothing.</summary>
public class AttributeEffect : AttributeEntity
{
    EntityRef<AttributeEntity> mActionObject;
    EntityRef<AttributeEntity> mFaceTarget;

    /// <summary>Whom it belongs to; without him it does not even begin.</summary>
    public AttributeEntity? ActionObject { get => mActionObject.Value; set => mActionObject = new(value); }

    /// <summary>Whom it turns to.</summary>
    public AttributeEntity? FaceTarget { get => mFaceTarget.Value; set => mFaceTarget = new(value); }
    public override AttributeEntity? GetFaceTarget() => FaceTarget;

    public int AttackerId { get; set; }
    public float AttackerRenderFactor { get; set; } = 1;
    public bool IsUpdateSpeed { get; set; }

    /// <summary>The id of the skill that brought it.</summary>
    public int SourceSkill { get; set; } = -1;

    // Seconds until it begins, and that it lasts.
    public float configDelay { get; set; }
    public float configTime { get; set; }

    public eEffectChaseType chaseType { get; set; }

    /// <summary>The point that it keeps to of whom it stays with.</summary>
    public eHangingPoint ChaseTargetPoint { get; set; }

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        SetMoveSpeed(0);
        Category = eEntityCategory.Effect;
        SetupAI();
    }

    protected virtual void SetupAI() => SetAI(AIKinds.Effect);

    protected override void OnDispose()
    {
        base.OnDispose();
        mActionObject = default;
        mFaceTarget = default;
        AttackerId = 0;
        AttackerRenderFactor = 1;
        IsUpdateSpeed = false;
        SourceSkill = -1;
        configDelay = 0;
        configTime = 0;
        chaseType = eEffectChaseType.Null;
        ChaseTargetPoint = eHangingPoint.Null;
    }
}
