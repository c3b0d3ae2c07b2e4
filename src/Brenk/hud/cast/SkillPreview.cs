/*
 * Turns a skill and a point of the screen into the entities that the skill would reach, and marks
 * them on the caster. AddMask drops the earlier marks, then adds the caster and whatever
 * FindTargets returns. FindTargets projects the point onto the ground and chooses a query by cast
 * type; for the two types with a single target it also updates the link in the range display, if
 * there is one. PlanesTo gives the directed casts their planes.
 */
using Brenk.Guide;

namespace Brenk;

/// <summary>Lights up whom a trick would meet.</summary>
public static class SkillPreview
{
    const float LinkWidth = 5.5f;

    extension(UtilBattle)
    {
        /// <summary>The caster and all whom his trick would meet from this point of the screen, instead of those before.</summary>
        public static void AddMask(PVESkill curSkill, Vector2 screenPos, AttributePlayer attr, ActiveSkillRangeDisplayComp? rangeComp)
        {
            attr.ClearActiveSkillTarget();
            attr.AddMaskAttribute(attr);
            foreach (var entity in FindTargets(curSkill, screenPos, attr, rangeComp))
                attr.AddMaskAttribute(entity);
        }
    }

    static List<AttributeEntity> FindTargets(PVESkill skill, Vector2 screen, AttributePlayer caster, ActiveSkillRangeDisplayComp? marks)
    {
        var (place, reach, guide) = (caster.PosCurrent, skill.CastPreviewRange(), GuideMgr.Instance);
        var ground = UtilBattle.GetPos(screen);
        switch (skill.CastType)
        {
            // These start from the caster, so the finger's place does not matter.
            case eCastType.ReselectTarget or eCastType.SelfAOE:
                return skill.GetEnemiesInRangeBySkillPos(place);

            case eCastType.CurSelectPos:
                // Beyond the reach, the nearest point on the circle counts: with a reach of 5 and
                // a finger 8 away, the skill is aimed 5 away in the same direction.
                return skill.GetEnemiesInRangeBySkillPos(UtilBattle.ClampPos(ground, place, reach));

            case eCastType.CurSelectedTarget:
                var guest = UtilBattle.GetFirstHitMonster(screen, UtilBattle.GetAOERange(skill), place, reach);
                // A guest whom the guide refuses counts as a miss: the link gets null and the list
                // is empty.
                if (guest != null && !guide.IsValidMask(guest))
                    guest = null;
                marks?.SetTargetLink(place, LinkWidth, guest?.PosCurrent);
                return guest == null ? [] : [guest];

            // The guarded labels stand before the plain ones of the same types because the first
            // match wins. A stroke that the guide refuses meets nobody.
            case eCastType.ScrapeByDirection when !guide.IsValidMaskByDir(screen.X, screen.Y):
            case eCastType.HorizontalScrape when !guide.IsValidByHorizontalScrape(screen.X, screen.Y):
                return [];

            case eCastType.ScrapeByDirection:
                var (along, ahead) = PlanesTo(ground, place);
                return skill.GetEnemiesInScrapeDirection(along, ahead, true);

            case eCastType.HorizontalScrape:
                return skill.GetEnemiesInScrapeHorizontal(ground.Z);

            case eCastType.EightDirByPoint:
                return skill.GetEnemiesInEightScrapeDirection(UtilBattle.ClampPos(ground, place, reach));

            case eCastType.SelectTower:
                var tower = UtilBattle.GetFirstHitTower(screen, caster, skill);
                // The search may find the caster itself, which is no target for its own trick.
                if (tower == skill.OwnerTower)
                    tower = null;
                marks?.SetAllyTargetLink(place, LinkWidth, tower?.PosCurrent);
                return tower == null ? [] : [tower];

            case eCastType.FanSplit:
                return skill.GetEnemiesInSplitFan(place, PlanesTo(ground, place).Ahead, ground, true);

            default:
                return [];
        }
    }

    /// <summary>The upright plane that runs from the caster to the point, and the one before which the point lies.</summary>
    static (Plane Along, Plane Ahead) PlanesTo(Vector3 point, Vector3 place)
    {
        // Dropping the height keeps both planes upright when point and caster differ in height.
        // For a point due +Z, ahead is (0, 0, 1) and side is (1, 0, 0).
        var ahead = Vec.Normalize((point - place) with { Y = 0 });
        var side = Vector3.Cross(Vector3.UnitY, ahead);
        // Minus the dot product puts the caster on both planes. At (2, 0, 3), facing +Z, the
        // offsets are -2 and -3.
        return (new Plane(side, -Vector3.Dot(side, place)), new Plane(ahead, -Vector3.Dot(ahead, place)));
    }
}
