/*
 * Fires one bullet at each entry of AttackTargets, which SelectTarget fills and PutFirst reorders
 * when there is a focus fire target.
 */
namespace Brenk;

/// <summary>A shot at each of its targets.</summary>
public sealed class SkillManyBullet(int id) : SkillAttack(id)
{
    public override bool SelectTarget(AttributeEntity owner, BattleDatas datas)
    {
        Select(owner, datas);
        if (GetFocusFireTarget(owner, datas) is { } marked)
            PutFirst(marked);
        return AttackTargets.Count > 0;
    }

    void PutFirst(AttributeEntity marked)
    {
        DstTarget = marked;
        // Removing before inserting keeps the marked one from standing in the list twice. With
        // TargetNumber 3, targets 1, 2, 3 and marked 9, the list becomes 9, 1, 2, 3 and then loses
        // its last entry. A TargetNumber of -1 sets no limit.
        AttackTargets.Remove(marked.ID);
        AttackTargets.Insert(0, marked.ID);
        if (TargetNumber != -1 && AttackTargets.Count > TargetNumber)
            AttackTargets.RemoveAt(AttackTargets.Count - 1);
    }

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        var result = base.Cast(owner, datas);
        var type = bulletType == BulletRangeType.AOE ? BulletRangeType.AOE : BulletRangeType.Single;
        foreach (var id in AttackTargets)
            Fire(owner, datas.GetEntity(id), type);
        ShowAttack(owner);
        return result;
    }
}
