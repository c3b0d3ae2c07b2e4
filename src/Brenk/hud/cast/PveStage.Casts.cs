/*
 * Ties the battle stage to the helpers for casting. PrepareCasts starts their managers, and
 * ClearCasts drops what they and the stage keep of a battle. MaskPause, Laser and BuffLine hand
 * their drawing to Shown.Try, whose static lambdas capture nothing and get all they need as an
 * argument.
 */
namespace Brenk;

// Touches, tricks, and the lines between those who have to do with each other.
public sealed partial class PveStage
{
    /// <summary>
    /// One beam for each skill. A LaserItem hides by itself while its skill has no target, so it
    /// can stay here between two bursts.
    /// </summary>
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
        Shown.Try(frames, static frames => BlackBlockController.Show(CastRangeMgr.BelowGround, frames, true, false));
        // Without a range display the targets are lit, but no link is drawn to them.
        Shown.Try((skill, screen, tower), static mask => UtilBattle.AddMask(mask.skill, new Vector2(mask.screen.X, mask.screen.Y), mask.tower, null));
        // Outside Shown.Try, since the layers have to be restored whatever is drawn, and only
        // after MoreFrames on top of the pause.
        BattleController.Instance.RunRealFrame(frames + BlackBlockController.MoreFrames, _ => tower.RestoreSkillTargetLayer());
    }

    public override void Laser(AttributeEntity owner, string effectPath, PVESkill skill) =>
        Shown.Try((mLasers, Data: new LaserData(new(owner), skill, effectPath)), static beam => Draw(beam.mLasers, beam.Data));

    static void Draw(Dictionary<PVESkill, LaserItem> beams, LaserData data)
    {
        // A skill that fires again passes new data to the beam it has, instead of taking a second
        // one.
        if (beams.TryGetValue(data.SrcSkill, out var beam))
            beam.Set(data);
        else
            beams[data.SrcSkill] = UIPoolableFactory.Get<LaserItem, LaserData>(data, data.EffectPath);
    }

    public override void BuffLine(BuffDrawLine buff, AttributeBase owner, AttributeBase? source) =>
        Shown.Try((mBuffLines, buff, owner, source), static line => line.mBuffLines.Draw(line.buff, line.owner, line.source));
}
