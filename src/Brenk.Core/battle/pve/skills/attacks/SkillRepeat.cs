/*
 * Fires a burst by calling its own Cast again from ExecuteCasting until CurrentAtkCount reaches
 * ConfigAtkCount. Only the first shot shows the attack, so the count has to be 0 when a burst
 * begins. If useLink is set, Execute also keeps the link of the owner's source on the present
 * target, and Clear removes it.
 */
namespace Brenk;

/// <summary>Several shots in one cast.</summary>
public sealed class SkillRepeat : SkillRangedAttack
{
    readonly bool mUseLink;
    int mCurCast;

    public SkillRepeat(int id) : base(id) => mUseLink = Config?.useLink > 0;

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        CurrentAtkCount++;
        mCurCast = datas.FrameCount;
        return CurrentAtkCount == 1 ? base.Cast(owner, datas) : CastNoEffect(owner, datas);
    }

    public override void Casting(AttributeEntity owner, BattleDatas datas) => Execute(owner, datas);

    public override void Execute(AttributeEntity owner, BattleDatas datas)
    {
        base.Execute(owner, datas);
        if (mUseLink && owner.Source is { } source)
            source.linkTarget = AttackTarget;
    }

    public override void ExecuteCasting(AttributeEntity owner, BattleDatas datas)
    {
        base.ExecuteCasting(owner, datas);
        // After a shot at frame 100 with a CastCD of 10, the next one can come at frame 110.
        if (CurrentAtkCount >= ConfigAtkCount || mCurCast + CastCD() > datas.FrameCount)
            return;

        if (IsVaildTarget(owner, datas) || SelectTarget(owner, datas))
            Cast(owner, datas);
        else
            CurrentAtkCount = ConfigAtkCount;
    }

    public override void Clear(AttributeEntity owner, BattleDatas datas)
    {
        base.Clear(owner, datas);
        if (owner.Source is { } source)
            source.linkTarget = null;
    }
}
