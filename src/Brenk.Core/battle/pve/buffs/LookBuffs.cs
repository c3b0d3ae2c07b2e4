/*
 * Two buffs that change how their owner looks and undo it on exit. The shape shift is ended by
 * moving its start back in time, the clip by playing the one that belongs to the owner's state at
 * that moment.
 */
namespace Brenk;

/// <summary>Another shape, as long as it lasts. Only guests have one.</summary>
public sealed class BuffShapeShift(BuffStart start) : BuffBase(start)
{
    protected override void OnEnter(AttributeBase entity, IBattleData datas)
    {
        base.OnEnter(entity, datas);
        // Here data is the id of a shape; one without a row leaves the enemy as he is.
        if (entity is not AttributeEnemy enemy)
            Logger.LogErrorOnce($"CfgBuff {BuffConfigId}: only guests change their shape, not {entity}.");
        else if (ConfigMgr.GetShapeShift().GetItem((int)data) != null)
            enemy.SetShapShiftByBuff((int)data);
    }

    protected override void OnExit(AttributeBase entity, IBattleData datas)
    {
        base.OnExit(entity, datas);
        // The start is put back by the whole duration, so the shape counts as run out: at time
        // 500, with a duration of 200, it becomes 300.
        if (entity is AttributeEnemy { ShapeShift: { } shape })
            shape.LastShiftFrame = entity.GetMyTimeNow() - shape.ShiftDuration;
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

    internal override void Show(AttributeBase entity, IBattleData datas)
    {
        base.Show(entity, datas);
        if (State == BuffState.Enter)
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
