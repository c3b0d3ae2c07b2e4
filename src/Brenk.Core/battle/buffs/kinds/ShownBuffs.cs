namespace Brenk;

/// <summary>Another shape, as long as it lasts. Only guests have one.</summary>
public sealed class BuffShapeShift(BuffStart start) : BuffBase(start)
{
    protected override void OnEnter(AttributeBase entity, IBattleData datas)
    {
        base.OnEnter(entity, datas);
        if (entity is not AttributeEnemy enemy)
            Logger.LogError($"CfgBuff {BuffConfigId}: only guests change their shape, not {entity}.");
        else if (ConfigMgr.GetShapeShift().GetItem((int)data) != null)
            enemy.SetShapShiftByBuff((int)data);
    }

    protected override void OnExit(AttributeBase entity, IBattleData datas)
    {
        base.OnExit(entity, datas);
        if (entity is AttributeEnemy { ShapeShift: { } shape })
            shape.LastShiftFrame = entity.GetMyTimeNow() - shape.ShiftDuration;
    }
}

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
        if (entity is AttributeEntity owner)
            owner.IsClearAnimation = true;
        base.OnExit(entity, datas);
    }
}

/// <summary>Its owner plays a clip at once, and his own again when it ends.</summary>
public sealed class BuffPlayAnimNow(BuffStart start) : BuffBase(start)
{
    protected override void OnEnter(AttributeBase entity, IBattleData datas)
    {
        base.OnEnter(entity, datas);
        Play(entity, BuffConfig.animName);
    }

    protected override void OnExit(AttributeBase entity, IBattleData datas)
    {
        Play(entity, entity.GetAnimNameWithState());
        base.OnExit(entity, datas);
    }

    static void Play(AttributeBase entity, string? clip)
    {
        if (!string.IsNullOrEmpty(clip) && entity is AttributeEntity owner)
            Stage.Current.PlayClip(owner, clip);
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
    protected override void AddEffect(AttributeEntity owner) { }
}
