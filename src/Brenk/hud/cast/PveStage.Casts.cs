namespace Brenk;

// Touches, tricks, and the lines between those who have to do with each other.
public sealed partial class PveStage
{
    readonly Dictionary<PVESkill, LaserItem> mLasers = [];
    readonly BuffLines mBuffLines = new();

    partial void PrepareCasts()
    {
        ActiveSkillMgr.Instance.Init();
        GateTransferMgr.Instance.Init();
        HeroSkillCastMgr.Instance.Init();
        AttackerTouchMgr.Instance.Init();
        CastRangeMgr.Instance.Init();
        PVESkillDescView.Instance.Init();
        CastAreaMgr.Instance.Init();
    }

    partial void ClearCasts()
    {
        CastRangeMgr.Instance.Clear();
        ActiveSkillMgr.Instance.Clear();
        GateTransferMgr.Instance.Clear();
        HeroSkillCastMgr.Instance.Clear();
        AttackerTouchMgr.Instance.Clear();
        CastAreaMgr.Instance.Clear();
        mLasers.Clear();
        mBuffLines.Clear();
    }

    public override void MaskPause(AttributeTower tower, PVESkill skill, Vector3 screen, int frames)
    {
        BlackBlockController.Show(CastRangeMgr.BelowGround, frames, true, false);
        UtilBattle.AddMask(skill, new Vector2(screen.X, screen.Y), tower, null);
        BattleController.Instance.RunRealFrame(frames + BlackBlockController.MoreFrames, _ => tower.RestoreSkillTargetLayer());
    }

    public override void Laser(AttributeEntity owner, string effectPath, PVESkill skill)
    {
        var data = new LaserData(new(owner), skill, effectPath);
        if (mLasers.TryGetValue(skill, out var beam))
            beam.Set(data);
        else
            mLasers[skill] = UIPoolableFactory.Get<LaserItem, LaserData>(data, effectPath);
    }

    public override void BuffLine(BuffDrawLine buff, AttributeBase owner, AttributeBase? source) => mBuffLines.Draw(buff, owner, source);
}
