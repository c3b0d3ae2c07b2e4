/*
 * Fires volleys until their number is reached, at most one in each run. LoadConfig reads the
 * bullets and the way of aiming from the row once, Reset sets the time of the first volley for
 * each cast, and OnRunEvent fires and asks FindNextFrame for the next time.
 */
namespace Brenk;

/// <summary>One volley after the other: at all targets, or each at a random one. Each can have a bullet and a time of its own.</summary>
public sealed class PVPEventMultipleBullet(int idBullet, ePVPBulletType bulletType, int hangingPoint)
    : PVPEventCreateBullet(idBullet, bulletType, hangingPoint)
{
    readonly int mIdBullet = idBullet;
    List<int>? mBullets;
    bool mIsRandomTarget;
    int mBulletCount;
    int mIndexBullet;
    int mNextFrame;

    public override void LoadConfig()
    {
        var row = Owner.Row;
        mIsRandomTarget = row.cdPoint is [1, ..];
        // An empty list counts as none. Then the one bullet from the constructor is used for all
        // volleys, and the skill's Count says how many there are.
        mBullets = row.bulletList is { Count: > 0 } ? row.bulletList : null;
        mBulletCount = mBullets?.Count ?? Owner.Count;
    }

    public override void Reset()
    {
        base.Reset();
        mIndexBullet = 0;
        mNextFrame = 0;
        // Only a repeated bullet with render data waits for DelayTime first. Otherwise the first
        // time comes from FindNextFrame.
        if (mBullets == null && Owner.GetMainBulletRenderData() is { } look)
            mNextFrame = UtilBattle.GetFrameByTime(look.DelayTime);
        else
            FindNextFrame();
    }

    /// <summary>Different bullets have their times from the beginning, the others follow each other.</summary>
    void FindNextFrame()
    {
        // Repeated bullets add up: a delay of 2 and a step of 4 give 2, 6, 10. Listed ones are
        // absolute: 3 and 8 mean frames 3 and 8. Past the end of bulletInterval the time stays, so
        // the next volley leaves in the next run.
        if (mBullets == null)
            mNextFrame += UtilBattle.GetFrameByTime(Owner.Row.attackInterval);
        else if (mIndexBullet < (Owner.Row.bulletInterval?.Count ?? 0))
            mNextFrame = UtilBattle.GetFrameByTime(Owner.Row.bulletInterval![mIndexBullet]);
    }

    public override void OnEventBegin(PVPEntity entity, List<int> targetList, PVPDatas datas)
    {
        // This draw is only for where he looks. A random volley draws again, so he may turn when
        // it leaves.
        if (targetList.Count > 0)
            Face(entity, Draw(targetList), datas);
    }

    protected override bool OnRunEvent(PVPEntity attacker, List<int> targetList, int frameSinceEventStart, PVPDatas datas)
    {
        Owner.BulletCount = mBulletCount;
        if (frameSinceEventStart < mNextFrame)
            return false;

        if (!mIsRandomTarget)
        {
            foreach (var target in targetList)
                Shoot(attacker, target, datas);
        }
        else if (targetList.Count > 0)
        {
            var target = Draw(targetList);
            Shoot(attacker, target, datas);
            Face(attacker, target, datas);
        }

        // A volley counts even if there was no target, so the event still comes to its end.
        if (++mIndexBullet >= mBulletCount)
            return true;

        FindNextFrame();
        return false;
    }

    /// <summary>
    /// The list must not be empty; both callers check that first.
    /// </summary>
    static int Draw(List<int> targets) => targets[PVPRndUtil.Range(targets.Count - 1)];

    static void Face(PVPEntity entity, int target, PVPDatas datas) =>
        entity.HandleRenderEvent(ConstRenderEvent.ForceFace, new FacingData(true, target, datas));

    void Shoot(PVPEntity attacker, int target, PVPDatas datas)
    {
        if (CreateBullet(attacker, target, mBullets?[mIndexBullet] ?? mIdBullet, datas) is { } bullet)
            bullet.Index = mIndexBullet;
    }
}
