namespace Brenk;

// Who stands in an area.
public abstract partial class PVESkill
{
    public static bool IsForSkillAttack(AttributeEntity entity) =>
        !entity.IsDestory && !entity.IsDead && entity.Category != eEntityCategory.Npc;

    public List<AttributeEntity> GetEnemiesInRange(AttributeEntity owner) => throw new NotImplementedException();
    public List<AttributeEntity> GetEnemiesInRangeBySkillPos(Vector3 pos) => throw new NotImplementedException();
    public bool HasAnyInRange(AttributeEntity owner) => throw new NotImplementedException();
}
