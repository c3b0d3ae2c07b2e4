/*
 * Fires the shots that PVPSkillMissileAttack chose at the start of the cast, at most one in each
 * run. The owner must be of that class, or the cast in OnEventBegin throws.
 */
namespace Brenk;

/// <summary>One missile after the other. The first takes its time, too.</summary>
public sealed class PVPEventCreateMissileBullet(int idBullet, ePVPBulletType bulletType, int hangingPoint, float bulletInterval)
    : PVPEventCreateBullet(idBullet, bulletType, hangingPoint)
{
    readonly List<int> mTargetList = [];
    readonly int mInterval = UtilBattle.GetFrameByTime(bulletInterval);
    int mIndexBullet;

    public override void OnEventBegin(PVPEntity entity, List<int> targetList, PVPDatas datas)
    {
        mIndexBullet = 0;
        ((PVPSkillMissileAttack)Owner).ChooseShots(targetList, mTargetList);
    }

    protected override bool OnRunEvent(PVPEntity attack, List<int> targetList, int frameSinceEventStart, PVPDatas datas)
    {
        if (mTargetList.Count == 0)
            return true;
        // With an interval of 5, shots are due at frames 5, 10 and 15. A late run still fires only
        // one.
        if (frameSinceEventStart < (mIndexBullet + 1) * mInterval)
            return false;

        CreateBullet(attack, mTargetList[mIndexBullet++], datas);
        return mIndexBullet == mTargetList.Count;
    }
}
