/*
 * Sends the bullets of a cast and is done in one run, even if some of them leave later. The base
 * event makes one bullet for each target, or hands a whole list to the skill's Later, and then
 * reports the targets to the skill. PVPEventSelfExplode sets the attack from health first and does
 * not report. Derived events use the CreateBullet helpers with their own timing.
 */
namespace Brenk;

/// <summary>A bullet for each target, on the first frame of the attack.</summary>
public class PVPEventCreateBullet(int idBullet, ePVPBulletType bulletType, int hangingPoint) : PVPEvent(0)
{
    protected override bool OnRunEvent(PVPEntity attack, List<int> targetList, int frameSinceEventStart, PVPDatas datas)
    {
        var isMultiple = Owner.AtkCountTriggerType == eAttackCountTrigger.TriggerMultipleAttack && Owner.IsTriggerAtkCount;
        var count = targetList.Count;
        // The count is taken first, so targets added during the loop get no bullet. The second
        // check keeps the index valid if the list shrinks meanwhile.
        for (var i = 0; i < count && i < targetList.Count; i++)
        {
            if (isMultiple)
                CreateMultipleBullet(attack, targetList[i], datas);
            else
                CreateBullet(attack, targetList[i], datas);
        }

        Owner.OnAttackTargets(targetList);
        Owner.IntervalDelHp = 0;
        return true;
    }

    protected PVPEntityBullet? CreateBullet(PVPEntity attack, int targetId, PVPDatas datas) => CreateBullet(attack, targetId, idBullet, datas);

    protected PVPEntityBullet? CreateBullet(PVPEntity attack, int targetId, int bulletId, PVPDatas datas) =>
        PVPBulletUtil.CreateBullet(attack, targetId, bulletId, Owner, bulletType, hangingPoint, Owner.GetMainBulletRenderData(), datas, 0);

    /// <summary>A whole list of bullets instead, one after the other.</summary>
    void CreateMultipleBullet(PVPEntity attack, int targetId, PVPDatas datas)
    {
        // With a step of 4 frames, three bullets get the delays 0, 4 and 8. Without a bulletList
        // this target gets none.
        var step = UtilBattle.GetFrameByTime(Owner.Row.attackInterval);
        var delay = 0;
        foreach (var bulletId in Owner.Row.bulletList ?? [])
        {
            Owner.Later(attack, delay, () => CreateBullet(attack, targetId, bulletId, datas));
            delay += step;
        }
    }
}

/// <summary>He puts part of his health into it.</summary>
public sealed class PVPEventSelfExplode(int idBullet, int hangingPoint) : PVPEventCreateBullet(idBullet, ePVPBulletType.Attack, hangingPoint)
{
    protected override bool OnRunEvent(PVPEntity entity, List<int> targetList, int frameSinceEventStart, PVPDatas datas)
    {
        // The share is a percentage of full health, not of what is left: 20 of 5000 gives 1000.
        // The cap keeps the cast to int in range. Nothing here sets the attack back afterwards.
        entity.PhysicalAttack = (int)Math.Min(Owner.Row.consumehp * entity.MaxHp / 100, int.MaxValue);
        foreach (var target in targetList)
            CreateBullet(entity, target, datas);
        return true;
    }
}
