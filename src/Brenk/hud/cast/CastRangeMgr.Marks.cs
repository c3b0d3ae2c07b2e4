/*
 * Translates the cast type of a skill into marks and places them. Aim calls SetRangeComState for
 * each position of the finger, while Begin calls FindHelpable once per press. A new cast type
 * needs a case here, or it shows no marks.
 */
namespace Brenk;

// Which marks belong to which way of aiming.
public sealed partial class CastRangeMgr
{
    const AimMarks Ally = AimMarks.AllySelfRange | AimMarks.AllySingleTarget | AimMarks.TargetMarks;

    /// <summary>Shows how a skill would land at a point of the ground.</summary>
    public static void SetRangeComState(PVESkill skill, Vector3 ground, ActiveSkillRangeDisplayComp marks, AttributeTower tower)
    {
        // Without a bullet row the height is 0 and the range type is the one numbered 0.
        var bullet = skill.Config is { buttleId: > 0 } row ? ConfigMgr.GetBulletConfig().GetItem(row.buttleId) : null;
        var (width, height, type) = (UtilBattle.GetAOERange(skill), bullet?.aoeRangeHeight ?? 0, (eRangeType)(bullet?.aoeRangeType ?? 0));
        // Wider than this limit, the full-screen mark stands in for the area. The area is still
        // placed below, but stays switched off.
        var isEverywhere = width > ActiveSkillAim.FullScreenAOE;
        // Areas land within the skill's range of the tower and use this point; bands and fans need
        // only a direction or a line, and take the ground point as it is.
        var near = UtilBattle.ClampPos(ground, tower.PosCurrent, skill.CastPreviewRange());
        switch (skill.CastType)
        {
            case eCastType.CurSelectPos or eCastType.CurSelectedTarget:
                marks.Show(isEverywhere ? AimMarks.FullScreen : AimMarks.SelfRange | AimMarks.Area);
                marks.SetAOEDrag(near, type, width, height);
                break;

            case eCastType.SelfAOE:
                marks.Show(isEverywhere ? AimMarks.FullScreen : AimMarks.Area);
                // Lies around the tower, wherever the finger is.
                marks.SetAOEDrag(tower.PosCurrent, type, width, height);
                break;

            case eCastType.ScrapeByDirection:
                marks.Show(AimMarks.Scrape);
                marks.SetScrapeDirection(ground, width);
                break;

            case eCastType.HorizontalScrape:
                marks.Show(AimMarks.ScrapeHorizontal);
                // Only the Z of the finger counts, as the band crosses the field.
                marks.SetShowScrapeHorizontalPos(width, ground.Z);
                break;

            case eCastType.EightDirByPoint:
                marks.Show(AimMarks.SelfRange | AimMarks.EightDirections);
                marks.SetShowEightDirRangeWidthAndPos(near, width);
                break;

            case eCastType.SelectTower:
                marks.Show(Ally | (isEverywhere ? AimMarks.AllyFullScreen : AimMarks.AllyArea));
                marks.SetAllyAOEDrag(near, width);
                break;

            case eCastType.FanSplit:
                marks.Show(AimMarks.FanSplit);
                // Starts at the tower and opens towards the finger.
                marks.SetFanSplitPosAndDir(tower.PosCurrent, ground);
                break;

            // Tricks such as OnlySelf have nothing to place.
            default:
                marks.Show(AimMarks.None);
                break;
        }
    }

    /// <summary>Where the towers stand that a trick for towers can reach.</summary>
    static List<Vector3> FindHelpable(AttributeTower owner, PVESkill skill)
    {
        var places = new List<Vector3>();
        var towers = BattleProxy.Instance.Datas.Towers;
        // For other cast types the loop never starts, and the empty list makes
        // SetTargetMarksPosition switch off all target marks.
        for (var i = 0; skill.CastType == eCastType.SelectTower && i < towers.Count; i++)
        {
            if (UtilBattle.IsVallidTowerTarget(owner, towers.GetIndex(i), skill))
                places.Add(towers.GetIndex(i).PosCurrent);
        }

        return places;
    }
}
