namespace Brenk;

// Skills that change the health of the caster or of others without a blow.

/// <summary>Gives part of his own health, and takes as much or a part of that from his targets.</summary>
public sealed class PVPSkillSelfmutilation(int configId) : PVPSkillBase(configId)
{
    public override void Cast(PVPEntity owner, PVPDatas datas)
    {
        base.Cast(owner, datas);
        var delay = Row.buttleId >= 1 ? ConfigMgr.GetBulletConfig().GetItem(Row.buttleId)?.delayTime ?? 0 : 0;
        Later(owner, UtilBattle.GetFrameByTime(delay), () => Pay(owner, datas));
    }

    void Pay(PVPEntity owner, PVPDatas datas)
    {
        var loss = (long)(Row.consumehp * owner.Hp / 100);
        Take(owner, loss);
        foreach (var id in TargetList)
        {
            if (datas.Get(id) is { } target)
                Take(target, Row.deducthp * loss / 100);
        }
    }

    void Take(PVPEntity entity, long loss)
    {
        entity.AddHp(-loss, this, false);
        entity.AddDamageTip(entity.ID, (int)Math.Min(loss, int.MaxValue), eDamageTextType.PVPNormal, this, eTipType.Damage);
    }
}

/// <summary>Brings the fallen back, and gives all his targets his buffs.</summary>
public sealed class PVPSkillSetHp(int configId) : PVPSkillBase(configId)
{
    public override void Cast(PVPEntity owner, PVPDatas datas)
    {
        foreach (var id in TargetList)
        {
            if (datas.Get(id) is not { } target)
                continue;

            if (Row.consumehp > 0)
                PVPController.Instance.Reborn(target, (int)Row.consumehp, this);
            BuffMgr.AddBuffByCastTarget(SkillConfigId, owner, target, this, datas);
            if (Row.buttleId != 0)
                CreateBullet(owner, id, ePVPBulletType.Attack, HitPoint, datas);
        }

        base.Cast(owner, datas);
    }
}

/// <summary>Only what every cast does: at some thresholds of health, others are cast.</summary>
public sealed class PVPSkillSetHpTriggers(int configId) : PVPSkillBase(configId);

/// <summary>The first time, he does not fall.</summary>
public sealed class PVPDieSkillReborn(int configId) : PVPSkillBase(configId)
{
    const float Share = 0.3f;

    public override void Cast(PVPEntity owner, PVPDatas datas)
    {
        base.Cast(owner, datas);
        if (CastCount > 1)
            return;

        owner.SetUndead();
        owner.SetHp((long)(owner.MaxHp * Share));
        owner.BaseData.SetAsNotDisapear();
    }
}

/// <summary>With luck he comes back, free of all buffs and ready for his active skill.</summary>
public sealed class PVPDieSkillRebornWithClear(int configId) : PVPSkillBase(configId)
{
    const float AnyTime = 9999;

    public override void Cast(PVPEntity owner, PVPDatas datas)
    {
        base.Cast(owner, datas);
        if (PVPRndUtil.GetNumber() >= Probability)
            return;

        var hp = CDPointDataCount > 0 ? (int)(GetCDPointValue(0) / 100f * owner.MaxHp) : 0;
        if (hp > 0)
            owner.SetReBornWithHp(hp, this);
        owner.GetBuff()?.Clear(owner, datas);
        owner.SkillData!.ActiveSkill?.DecreaseCD(AnyTime, owner);
    }
}

/// <summary>Whoever it meets may live on when he falls.</summary>
public sealed class PVPSkillAngel(int configId) : PVPSkillBase(configId)
{
    public override void Cast(PVPEntity owner, PVPDatas datas)
    {
        base.Cast(owner, datas);
        foreach (var id in TargetList)
        {
            if (datas.Get(id) is not PVPEntityRole target)
                continue;

            if (target.GetComp<PVPComDeadRevive>() is not { } revive)
            {
                revive = target.AddComp<PVPComDeadRevive>();
                revive.SourceSkill = this;
            }

            revive.ReviveProbablity = ComPVPSkills.GetSkillProbability(owner, this);
            revive.ReviveHpRatio = Row.consumehp / 100;
        }
    }
}
