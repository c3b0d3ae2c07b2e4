namespace Brenk;

/// <summary>Something that is only seen. There is none while nobody looks.</summary>
public sealed class PVPEntityEffect : PVPEntity
{
    public int AttackerId { get; set; }
    public PVPEntity? ChaseTarget { get; set; }
    public int DelayFrame { get; set; }
    public int chaseType { get; set; }
    public int ChaseTargetPoint { get; set; }
    public PVPSkillBase? AttackFxSorceSkill { get; set; }
    public bool IsBuffEffect { get; set; }
    public Vector3 HangingPointOffsetPos { get; set; }

    public void SetData(int id, PVPDatas datas) { }
    public void InitWithConfigId(int configId) { }
    public void InitWithFxConfig(SkillFxConfig fxConfig) { }
    public void SetDelayAndDisappear(float delayTime, float time, int now) { }
    public override void OnGotDelete() { }

    protected override void OnDispose()
    {
        base.OnDispose();
        AttackerId = DelayFrame = chaseType = ChaseTargetPoint = 0;
        ChaseTarget = null;
        AttackFxSorceSkill = null;
        IsBuffEffect = false;
        HangingPointOffsetPos = default;
    }
}
