namespace Brenk;

/// <summary>Entities that have their turn one after the other. Those who come meanwhile wait for the next step.</summary>
public sealed class PVEAttributes<T> : CommonAttributes<T>, IAttribues where T : AttributeEntity
{
    public void Execute(BattleDatas datas)
    {
        // Any of them may lead to the end of the battle, and then the rest must not go on.
        var battle = BattleModel.Instance.Battle;
        var count = Count;
        for (var i = 0; i < count && i < Count && BattleModel.Instance.Battle == battle; i++)
            Update(GetIndex(i), datas);
    }

    /// <summary>One whose turn fails must not take it from all who come after him.</summary>
    static void Update(T entity, BattleDatas datas)
    {
        try
        {
            BattleProxy.Instance.CheckDelete(entity);
            entity.OnUpdate(datas);
        }
        catch (Exception e)
        {
            UtilReport.ReportError(e);
        }
    }

    public void Render(BattleDatas datas)
    {
        for (var i = 0; i < Count; i++)
        {
            var entity = GetIndex(i);
            if (entity.IsModify)
                Show(entity, datas);
        }
    }

    /// <summary>Nor must one that cannot be shown hide all the others.</summary>
    static void Show(T entity, BattleDatas datas)
    {
        try
        {
            if (entity is AttributeTower { ShowingUp: false } tower && !BattleProxy.Instance.IsPause)
                Turn(tower, datas.BattleSpeed);
            Stage.Current.Refresh(entity);
        }
        catch (Exception e)
        {
            UtilReport.ReportError(e);
        }

        entity.TrySetUnModify();
    }

    static void Turn(AttributeTower tower, int steps)
    {
        for (var i = 0; i < steps; i++)
            tower.Aim.Step(tower);
    }

    public bool Contains(AttributeEntity entity) => entity is T data && base.Contains(data);

    public void Remove(AttributeEntity entity)
    {
        if (entity is T data)
            base.Remove(data);
    }

    public void Rename(AttributeEntity entity, int id)
    {
        if (entity is T data)
            base.Rename(data, id);
    }

    public void AddTo(ref StateHash hash)
    {
        hash.Add(Count);
        for (var i = 0; i < Count; i++)
            GetIndex(i).AddTo(ref hash);
    }
}
