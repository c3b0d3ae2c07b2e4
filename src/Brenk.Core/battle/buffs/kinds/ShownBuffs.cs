namespace Brenk;

/// <summary>Its owner plays a clip of its own, as soon as he has nothing else to do.</summary>
public sealed class BuffPlayAnim(BuffStart start) : BuffBase(start)
{
    eAnimationState mState;
    string mClip = "";

    protected override void OnEnter(AttributeBase entity, IBattleData datas)
    {
        base.OnEnter(entity, datas);
        mState = entity.AnimationState;
        mClip = entity.GetStateName(mState);
        entity.BuffAnimName = BuffConfig.animName ?? "";
    }

    protected override void OnExit(AttributeBase entity, IBattleData datas)
    {
        entity.SetAnimNameWithState(mState, mClip);
        entity.IsClearAnimation = true;
        base.OnExit(entity, datas);
    }
}

/// <summary>A line between whoever has this buff and whoever gave it.</summary>
public sealed class BuffDrawLine(BuffStart start) : BuffBase(start)
{
    public override void AddCalc(AttributeBase entity, IBattleData datas)
    {
        base.AddCalc(entity, datas);
        if (SourceAttr is { } source)
            Stage.Current.BuffLine(this, entity, source);
    }

    public override void RemoveCalc(AttributeBase entity, IBattleData datas)
    {
        base.RemoveCalc(entity, datas);
        Stage.Current.BuffLine(this, entity, null);
    }

    /// <summary>The line itself is the effect.</summary>
    protected override bool HasEffect => false;
}
