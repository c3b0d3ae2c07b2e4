/*
 * Takes a change in a general's health from the request to what follows from it. AddHp turns away
 * changes that must not count, and RealAddHp applies one and branches into healing or hurt, which
 * raise triggers and keep the sums. Bullet hits also mark until when he counts as hurt, and
 * TryRevive can put a fallen general back on his feet.
 */
namespace Brenk;

// What he takes, and whether he survives it.
public partial class PVPEntityRole
{
    public int BeAttackedCounter { get; private set; }
    public List<HpSkillTrigger> HpSkillTriggerList { get; } = [];
    public void AddHpTriiger(float hpPercent, int skillId, int type) => HpSkillTriggerList.Add(new HpSkillTrigger(hpPercent, skillId, (eHpSkillTrigger)type));

    public override float AddDamageMark { get; set; }
    public override int AddDamageMarkLevel { get; set; }

    public override long AddHp(long addHp, ISkillAdpator? sourceSkill, bool isFromSelf)
    {
        if (IsDeleteFun)
        {
            UtilBattle.Debug($"[AddHp] IsDeleteFun {IsDelete} {IsDestory} {addHp} {ID}");
            return 0;
        }

        if (addHp < 0 && IsNotSelectable())
        {
            UtilBattle.Debug($"[AddHp] IsNotSelectable {addHp} {ID}");
            // Nothing is taken, yet the full amount is returned, so the result does not tell the
            // caller whether health changed. Healing passes this check.
            return addHp;
        }

        addHp = base.AddHp(addHp, sourceSkill, isFromSelf);
        // UpdateLogic takes no ground for the dead, so what he held is given up here.
        if (Hp <= 0)
            MoveData?.Clear();
        return addHp;
    }

    public override void RealAddHp(long addHp, ISkillAdpator? sourceSkill)
    {
        if (IsDestory)
            return;

        base.RealAddHp(addHp, sourceSkill);
        // A change of 0 goes to OnHurt; one of -50 arrives there as 50.
        if (addHp > 0)
            OnHealed(addHp, sourceSkill);
        else
            OnHurt(-addHp);
    }

    void OnHealed(long healed, ISkillAdpator? sourceSkill)
    {
        const int Effect = 1000019;
        // The tip takes an int, so a larger amount is capped instead of wrapping round to a wrong
        // number.
        AddDamageTip(ID, (int)Math.Min(healed, int.MaxValue), eDamageTextType.PVPAddHpText, sourceSkill, eTipType.Damage);
        PVPController.Instance.CreateEffectOnEntityById(this, Effect, sourceSkill as PVPSkillBase);
        SendTrigger<PassiveAddHpTrigger>();
    }

    /// <summary>A blow that takes nothing counts as well.</summary>
    void OnHurt(long taken)
    {
        BeAttackedCounter++;
        SetBase(eAttribute.SumGotDamageValue, (long)Base(eAttribute.SumGotDamageValue) + taken);
        SendTrigger<TriggerCastHpChangeSkill>();
        // Lost health is gathered only for a normal skill whose attack count depends on it.
        if (NormalSkill is { AtkCountTriggerType: eAttackCountTrigger.SkillIntervalDelHpToAtk } skill)
            skill.IntervalDelHp += taken;
    }

    public override void OnGotBulletHit(PVPEntity attacker, int addHp, ISkillAdpator? sourceSkill)
    {
        base.OnGotBulletHit(attacker, addHp, sourceSkill);
        // A hit from his own side is noted by the base method but does not mark him as hurt.
        if (attacker.Side == Side)
            return;

        HurtFrame = Now + ConstPVP.PVP_HURT_FRAME_COUNT;
        // Holds for a hit during a half pause that is not his own.
        if (PVPHalfPauseMgr.IsAnyHalfPausingNow() && !PVPHalfPauseMgr.IsEntityHalfPausing(this))
            HurtFrameFromActiveSkill = HurtFrame;
    }

    /// <summary>He has fallen. A friend may have given him the chance to stand up again, once.</summary>
    public void TryRevive()
    {
        const int Effect = 999998;
        // Leaves before the dice are drawn, so the random sequence does not move for those without
        // a chance.
        if (GetComp<PVPComDeadRevive>() is not { ReviveProbablity: > 0 } revive)
            return;

        UtilBattle.Debug($"[DoDamage] TryRevive ");
        // With a chance of 30, a draw of 30 succeeds and 31 fails. A failed draw keeps the chance,
        // so a later call may draw again.
        if (revive.ReviveProbablity < PVPRndUtil.GetNumber())
            return;

        revive.ReviveProbablity = 0;
        SetUndead();
        // At least 1, since a small share could be cut to nothing: 0.001 of 500 is 0.5, which
        // becomes 0.
        SetHp(Math.Max(1, (long)(revive.ReviveHpRatio * MaxHp)));
        PVPController.Instance.CreateEffectOnEntityById(this, Effect, revive.SourceSkill);
    }

    void ClearHealth()
    {
        BeAttackedCounter = 0;
        HpSkillTriggerList.Clear();
        AddDamageMark = 0;
        AddDamageMarkLevel = 0;
    }
}

/// <summary>What happens once when the health of a general falls so low.</summary>
public readonly record struct HpSkillTrigger(float Percent, int ConfigId, eHpSkillTrigger TriggerType);

/// <summary>
/// AddHpTriiger casts plain numbers to this type, so the values must keep their meaning. An unknown
/// number does not throw.
/// </summary>
public enum eHpSkillTrigger
{
    Buff = 0,
    CastSkill = 1,
}
