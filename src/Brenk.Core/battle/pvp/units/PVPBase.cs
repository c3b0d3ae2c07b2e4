namespace Brenk;

/// <summary>Anything in the contest. What its turn sets off happens right after the turn.</summary>
public abstract class PVPBase : AttributeBase
{
    /// <summary>Classes of <see cref="IBattleTrigger"/>, in the order in which they were set off.</summary>
    public Queue<Type> TriggerQueue { get; } = [];

    public void SendTrigger<T>() where T : IBattleTrigger => TriggerQueue.Enqueue(typeof(T));

    public abstract void Init();
    public abstract void UpdateLogic(IBattleData datas);
    public virtual void Init(PVPDatas datas) { }
    public virtual void Clear(PVPDatas datas) { }

    protected override void OnDispose()
    {
        base.OnDispose();
        TriggerQueue.Clear();
    }
}
