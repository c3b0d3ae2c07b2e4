/*
 * Sends the first fan through the base Cast and further ones from Execute, with mLastCastFrame as
 * the shared clock. Both use the owner's own time, so the two values can be compared. The aim
 * stays at ActivePos, but the direction is worked out anew from where the owner stands.
 */
namespace Brenk;

/// <summary>Five bullets in a narrow fan, again and again while the cast lasts.</summary>
public sealed class SkillFanSplit(int id) : SkillScrapeByDirection(id)
{
    const int Bullets = 5;
    const int Step = 15;
    int mLastCastFrame;

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        mLastCastFrame = owner.GetMyTimeNow();
        return base.Cast(owner, datas);
    }

    public override void Execute(AttributeEntity owner, BattleDatas datas)
    {
        base.Execute(owner, datas);
        var now = owner.GetMyTimeNow();
        if (SkillState != eSkillState.SkillCasting || now < mLastCastFrame + CastCD())
            return;

        mLastCastFrame = now;
        CreateBullet(owner);
        ChangeAnimation(owner);
    }

    protected override void CreateBullet(AttributeEntity owner)
    {
        var middle = Vec.Normalize(ActivePos - owner.PosCurrent);
        // Bullets / 2 is 2 in whole numbers, so the turns are 30, 15, 0, -15 and -30 degrees, even
        // on both sides of the middle.
        for (var i = 0; i < Bullets; i++)
            Launch<AttributeScraperByDirectionBullet>(owner, owner.PosCurrent, Vec.TurnY(middle, (Bullets / 2 - i) * Step));
    }
}
