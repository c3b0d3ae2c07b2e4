/*
 * Runs one step of a sweeping bullet: it moves first, then looks for targets from the new place,
 * and strikes those the sweep has not noted yet. OnDamage is called only if there is somebody to
 * strike, so an empty step shows no burst. The bullet is marked as burst only when it has come
 * back, which ComeBack decides.
 */
namespace Brenk;

/// <summary>A sweeping bullet goes out and comes back, and strikes whom it passes, once each way.</summary>
public static class PVPActionScrape
{
    public static bool Run(PVPEntity en, PVPDatas datas)
    {
        var (bullet, sweep) = ((PVPEntityBullet)en, en.GetComp<PVPComScrape>()!);
        DoMove(bullet, sweep);
        // OnDamage shows the burst at the target position, so that has to move along with the
        // bullet.
        bullet.BaseData.TargetPosition = bullet.BaseData.Position;

        var attack = bullet.AttackData;
        // The list still holds those of the step before, who would be struck again.
        attack.Clear();
        foreach (var target in PVPTargetMgr.Instance.GetTargets(bullet, bullet.TargetData!.AOEConfigId, datas, false))
        {
            if (sweep.IsAttacked(target.ID))
                continue;

            attack.AddDamageTarget(target);
            sweep.AddAttacked(target.ID);
        }

        if (attack.GetDamageList().Count > 0)
            PVPActionDamage.OnDamage(bullet, datas, PVPHitDamage.Deal);
        return true;
    }

    static void DoMove(PVPEntityBullet bullet, PVPComScrape sweep)
    {
        var (flight, place) = (bullet.BulletData!, bullet.BaseData.Position);
        // The frame of the turn moves nothing. With 10 forward frames, counts 0 to 9 go out, 10
        // turns, and from 11 on it comes back.
        if (flight.CurMoveFrames == sweep.ForwardFrames)
            sweep.GoBack();
        else if (flight.CurMoveFrames < sweep.ForwardFrames)
            bullet.InitPos(place + sweep.MoveDir * sweep.MoveSpeed);
        else
            ComeBack(bullet, flight, sweep.MoveSpeed);
        UtilBattle.Debug($"【bullet】 DoMove {bullet.BaseData.Position} {bullet.BaseData.TargetPosition}");
    }

    /// <summary>To its source, wherever he is by now, or to its end when he is gone.</summary>
    static void ComeBack(PVPEntityBullet bullet, PVPComBullet flight, float speed)
    {
        var place = bullet.BaseData.Position;
        var goal = bullet.Source is { IsDestory: false } source ? source.BaseData.Position : place;
        // Keeps the bullet's own height, so it comes back level even if its source stands higher
        // or lower.
        var next = place + Vec.Normalize(goal with { Y = place.Y } - place) * speed;
        bullet.InitPos(next);
        // It has arrived when no more than one step is left: at speed 2 it goes on with 2.5 to go
        // and ends with 2.
        if (speed < Vec.FlatDistance(next, goal))
            return;

        bullet.BaseData.SetDisappear(bullet.Now);
        flight.IsExplose = true;
    }
}
