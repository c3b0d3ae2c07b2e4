/*
 * Deals a bounce bullet's hit on entering, then waits before letting it go on. OnEnter records the
 * frame and target; Execute, once the gap is over, either clears the AI state so that the bullet
 * can pursue its next target, or lets it disappear.
 */
namespace Brenk;

/// <summary>Hits one and jumps on to the next.</summary>
public sealed class ActionBounce : PVE_ActionBase
{
    /// <summary>Frames that a bullet lives after a hit at most.</summary>
    const int DisappearFrameCount = 60;

    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        var bullet = (AttributeBounceBullet)entity;
        bullet.lastDamageFrame = datas.FrameCount;
        bullet.SetDisappearTime(datas.FrameCount, DisappearFrameCount);

        var target = datas.GetChaseTarget(bullet);
        var attack = bullet.GetComp<ComAttack>()!;
        // The bullet hits repeatedly, so earlier targets must go or they would be damaged again.
        attack.Clear();
        if (!datas.IsGuaji)
            Stage.Current.Sound(bullet.ExplodeAudioId);

        if (target == null)
            return;

        attack.AddDamageTarget(target);
        bullet.AttackedEntities.Add(target.ID);
        // Counted after adding, so 1 means the first target; the explosion effect belongs to that
        // hit alone.
        if (bullet.AttackedEntities.Count == 1)
            HitFirst(bullet, attack, datas);
    }

    static void HitFirst(AttributeBounceBullet bullet, ComAttack attack, BattleDatas datas)
    {
        bullet.firstExplodePos = bullet.PosCurrent;
        UtilEffect.CreateExplodeEffect(bullet, bullet.PosCurrent, attack.SkillId);
        if (!bullet.UseFirstExplodeTargetList)
            return;

        for (var i = 0; i < datas.Attacks.Count; i++)
        {
            var guest = datas.Attacks.GetIndex(i);
            if (ComTarget.IsInRange(bullet.PosCurrent, guest.PosCurrent, bullet.RangeWidth, bullet.RangeHeight, bullet.RangeType, guest.HitRadius))
                bullet.FirstExplodeTargetList.Add(guest.ID);
        }
    }

    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        var bullet = (AttributeBounceBullet)entity;
        // With a hit in frame 100 and a gap of 6, frames 101 to 105 wait and 106 goes on.
        if (datas.FrameCount - bullet.lastDamageFrame < bullet.bounceFrameGap)
            return;

        // The next one may stand so near that there is no flight between the two hits.
        if (bullet.GetNextTarget(datas) != null)
            bullet.ComAI?.ClearState();
        else
            bullet.SetDisappearTime(datas.FrameCount, 0);
    }
}
