namespace Brenk;

/// <summary>Somebody who wanders about until he is hurt.</summary>
public sealed class AttributeWanderer : AttributeEnemy
{
    bool mIsAggresive;

    public override bool IsMidSide => true;
    public override Vector3 GetNextForwardPos() => PosDst;
    public bool IsAggressive() => mIsAggresive;

    /// <summary>Its bad mood can be seen by now.</summary>
    public bool IsChanged { get; set; }

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        Category = eEntityCategory.Wanderer;
        SetAI(AIKinds.Wanderer);
    }

    /// <summary>The first hit makes him angry.</summary>
    public override long AddHp(long addHp, ISkillAdpator? sourceSkill, bool isFromSelf)
    {
        if (addHp < 0 && !mIsAggresive)
        {
            StayIdleFrames = Const.WandererChangeFrames;
            mIsAggresive = true;
        }

        return base.AddHp(addHp, sourceSkill, isFromSelf);
    }


    protected override void OnDispose()
    {
        base.OnDispose();
        mIsAggresive = false;
        IsChanged = false;
    }
}
