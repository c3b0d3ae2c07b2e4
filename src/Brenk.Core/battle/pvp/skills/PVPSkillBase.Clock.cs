namespace Brenk;

// When it is ready, by its owner's clock.
public abstract partial class PVPSkillBase
{
    public float CastFrame { get; set; }
    public int ReduceCDFrames { get; set; }
    public float CurCDPercent => SourceEntity == null ? 1 : PercentCD(SourceEntity);
    public float CurCDSeconds => UtilBattle.GetSecondsByFrameCount(GetRemainCDFrame(SourceEntity));

    public int GetRemainCDFrame(PVPEntity? owner) => 0;
    public int CDFrame(PVPEntity? owner) => GetRemainCDFrame(owner);
    public float PercentCD(PVPEntity owner) => 1;
    public void SetNow(PVPEntity owner) { }
    public void ResetCD(PVPEntity owner) { }
    public void AddCastFrame(PVPEntity owner, float frames) { }
    public void DecreaseCD(float seconds, PVPEntity owner) { }
    public void RefreshAttackSpeed() { }

    public virtual bool IsCanCast(PVPEntity? owner, bool checkState) => false;
    public bool IsEntityCanCast(PVPEntity? owner, bool checkState) => false;
    public bool IsOwnerCanCastSkill() => IsEntityCanCast(SourceEntity, true);
}
