namespace Brenk;

/// <summary>What lies in the battle under a point of the screen.</summary>
public static class TouchPicking
{
    extension(UtilBattle)
    {
        /// <summary>A finger that was let go nowhere.</summary>
        public static Vector2 NoPoint => Vector2Ex.Max;

        /// <summary>The point on the ground.</summary>
        public static Vector3 GetPos(Vector2 screenPos) => MainCamera.Instance.GetEyesightPos(screenPos);

        public static List<PickHit> GetHits(Vector2 screenPos) => Picking.All(MainCamera.Instance.Camera.ToRay(screenPos));

        public static AttributeEntity? GetFirstHitEntity(Vector2 screenPos) =>
            UtilBattle.GetHits(screenPos).Select(hit => hit.Collider.Owner.Get<EntityAttacker>()?.ComAttribute).FirstOrDefault(entity => entity != null);

        public static bool IsValidDistance(Vector3 pos, Vector3 center, float radius) => Vector3.Distance(pos, center) < radius;

        /// <summary>The point itself, or the nearest one to it on the circle.</summary>
        public static Vector3 ClampPos(Vector3 b, Vector3 center, float radius) =>
            UtilBattle.IsValidDistance(b, center, radius) ? b : center + Vec.Normalize(b - center) * radius;

        public static AttributeEntity? GetFirstHitMonster(Vector2 screenPos, float aoeRange, Vector3 center, float radius) =>
            UtilBattle.GetClosestMonster(aoeRange, UtilBattle.ClampPos(UtilBattle.GetPos(screenPos), center, radius), null);

        /// <summary>The tower that a trick for towers would help, perhaps the caster itself.</summary>
        public static AttributeTower? GetFirstHitTower(Vector2 screenPos, AttributeEntity owner, PVESkill skill) => UtilBattle.GetClosestTower(
            owner, skill, UtilBattle.ClampPos(UtilBattle.GetPos(screenPos), owner.PosCurrent, skill.CastPreviewRange()), UtilBattle.GetAOERange(skill));
    }
}
