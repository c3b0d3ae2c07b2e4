namespace Brenk;

// Its cast, from the first frame to the last.
public abstract partial class PVPSkillBase
{
    public enum SkillState
    {
        /// <summary>It may be cast.</summary>
        Enter = 0,
        Begin = 1,
        Runing = 2,
        End = 3,
    }

    public SkillState mState { get; protected set; }
    public bool IsCasted { get; protected set; }
    public EventProcess Process { get; } = new();

    /// <summary>Targets are chosen before.</summary>
    public virtual void Cast(PVPEntity owner, PVPDatas datas) { }
    public virtual void Frame(PVPEntity owner, int now, PVPDatas datas) { }
    public virtual bool IsCasting(PVPEntity owner) => mState != SkillState.Enter;
    public virtual void Clear() => mState = SkillState.Begin;
    public void ForceEnd(PVPDatas datas) => mState = SkillState.End;
    public void ForceSetState(SkillState state) => mState = state;
    public virtual void OnAttackTargets(List<int> targets) { }
}
