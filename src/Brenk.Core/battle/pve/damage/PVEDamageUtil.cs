/*
 * Holds both ends of a hit: the base damage that HitDamage builds on, and the dealing of what
 * waits in ComDamage. GetDamage picks the defence by damage type, then applies penetration and the
 * cut for enemies hit often. Damage lets a magic shield swallow the hit; otherwise it records it,
 * takes the health, shows the number and tells the scripts. Only then does it reset parts of
 * ComDamage, since the steps before read them.
 */
namespace Brenk;

/// <summary>How much a hit takes.</summary>
public static class PVEDamageUtil
{
    // There is one for all hits: the scripts read it at once.
    static readonly DamageInfo mDamageInfo = new();

    /// <summary>
    /// Asked anew each time, so the factors come from the current instance.
    /// </summary>
    static BattleProxy Proxy => BattleProxy.Instance;

    /// <summary>What an attack does before skills, luck and the rest; at least 1.</summary>
    public static int GetDamage(eAttackDamageType damageType, AttributeBase atk, AttributeBase def, float defenseRatio)
    {
        // Both values count in ten-thousandths: penetration 3000 against 1000 gives 1.2. The floor
        // of 0 keeps a strong UnHurt from turning damage into healing.
        var damage = GetBase(damageType, atk, def, defenseRatio) * MathF.Max(0, 1 + (atk.Penetration - def.UnHurt) * 0.0001f);
        // The check also keeps 0 from being the divisor.
        if (Proxy.AttackCountCutDamage >= 1 && def is AttributeEnemy enemy)
            damage -= damage * (enemy.CurAttackedCount / Proxy.AttackCountCutDamage * Proxy.AttackCountCutDamageFactor);

        // Rounded up, so 12.1 takes 13. Even a damage type that GetBase does not know, with its 0,
        // ends as 1.
        return (int)MathF.Ceiling(MathF.Max(damage, 1));
    }

    static float GetBase(eAttackDamageType damageType, AttributeBase atk, AttributeBase def, float defenseRatio)
    {
        // The higher defence decides for the types that do not name one; equal ones count as
        // magic.
        var isPhysical = def.PhysicalDefense > def.MagicDefense;
        return damageType switch
        {
            eAttackDamageType.PhysicalAttack => GetPhyDamage(atk, def, defenseRatio),
            eAttackDamageType.MagicAttack => GetMagicDamage(atk, def, defenseRatio),
            eAttackDamageType.PhyCombineMag => GetPhyDamage(atk, def, defenseRatio) + GetMagicDamage(atk, def, defenseRatio),
            eAttackDamageType.IgnoreDefense => isPhysical ? GetPhyDamage(atk, def, 0) : GetMagicDamage(atk, def, 0),
            eAttackDamageType.BaseOnDefense => isPhysical ? GetPhyDamage(atk, def, defenseRatio) : GetMagicDamage(atk, def, defenseRatio),
            eAttackDamageType.PhyTrueDamage => GetPhyDamage(atk, def, 0),
            eAttackDamageType.MagTrueDamage => GetMagicDamage(atk, def, 0),
            _ => 0,
        };
    }

    static float GetPhyDamage(AttributeBase atk, AttributeBase def, float defenseRatio) =>
        GetDamage(atk, def, def.PhysicalDefense, defenseRatio, Proxy.PhyAtkDamageFactor);

    static float GetMagicDamage(AttributeBase atk, AttributeBase def, float defenseRatio) =>
        GetDamage(atk, def, def.MagicDefense, defenseRatio, Proxy.MagAtkDamageFactor);

    // The result is rounded up in the end, so any other order of these factors may cost a point more.
    static float GetDamage(AttributeBase atk, AttributeBase def, int defense, float defenseRatio, float battleFactor)
    {
        // Each point of defence takes off one percent, scaled by the ratio: 40 at ratio 0.5 leaves
        // 0.8 of the attack. A ratio of 0 ignores the defence.
        var damage = (float)def.GetBasicAddBuffData(eAttribute.DamagePer) * ((1 + defense * defenseRatio * -0.01f) * atk.PhysicalAttack);
        // 0 or less means that the battle has no factor, not that there is no damage.
        return battleFactor > 0 ? damage * battleFactor : damage;
    }

    /// <summary>What the skill makes of it. The artifact has damage of its own.</summary>
    internal static int CheckDamageFormulation(in Hit hit, int damage) =>
        hit.Attacker is AttributeArtifactSkill artifact ? GetArtifactSkillDamage(hit.Row, artifact) : DamageFormulas.Run(hit, damage);

    /// <summary>
    /// The damage worked out so far, crit included, is dropped for this number. What HitDamage.Get
    /// does after the formula still applies to it.
    /// </summary>
    static int GetArtifactSkillDamage(ConfigItemCfgSkill row, AttributeArtifactSkill artifact) =>
        UtilBattle.MathFloor(row.realDamage + Const.SKILL_ARTIFACT_RATE_PVE_A * Numbers.Pow((int)artifact.GetBasicAddBuffData(eAttribute.RefineLevel), Const.SKILL_ARTIFACT_RATE_PVE_B));

    /// <summary>The most that one hit may take from this one.</summary>
    public static int FixedDamageByDef(AttributeEntity def, int damage)
    {
        // A share of the full health, where 0 or less means no cap. With 0.25 and 4000 health, a
        // hit of 1500 takes 1000.
        var percent = def.CheckDamageWithHpPercent;
        return percent > 0 && damage > percent * def.MaxHp ? (int)(percent * def.MaxHp) : damage;
    }

    /// <summary>Deals the hit that waits in the <see cref="ComDamage"/> of the one who is hit.</summary>
    public static void Damage(AttributeEntity def, BattleDatas datas)
    {
        if (!def.IsHurtable || def.GetComp<ComDamage>() is not { } hit)
            return;

        ShaderData.DefaultHit.ResetHitColor();
        def.ColorData = ShaderData.DefaultHit;
        Stage.Current.Flash(def);
        // One charge goes for one hit, however large. The health stays as it is, and neither the
        // record nor the scripts hear of it.
        if (def.MagicShield > 0)
        {
            def.AddMagicShield(-1);
            Stage.Current.DamageText(def, 1, eDamageTextType.PVEByCount, null);
            return;
        }

        // Records the damage as dealt, before AddHp answers with what was really lost.
        Proxy.DamageRecord.AddRecord(hit.AtkId, hit.damage);
        // The sign is turned twice, so a loss is positive here and healing is negative;
        // GetTextType relies on that.
        var lost = (int)-def.AddHp(-hit.damage, null, false);
        if (def.IsEndless)
            Facade.CtrlChannel.AnnounceCSAndLua(ConstCtrl.AddHpEvent, lost);
        // Follows the attacker if he can still be found; otherwise the flag stays as it was set.
        if (datas.GetEntity(hit.AtkId) is { } attacker)
            hit.IsArtifact = attacker is AttributeArtifactSkill;
        CreateDamageUI(hit, lost, def);
        // The loss may have removed the target, and then the scripts get no message.
        if (!def.IsDeleteFun)
            Tell(def, lost);

        hit.IsCrit = false;
        hit.damage = 0;
        hit.AtkId = ComDamage.Nobody;
        hit.IsTrueDamage = false;
    }

    static void Tell(AttributeEntity def, int damage)
    {
        mDamageInfo.damage = damage;
        mDamageInfo.configId = def.ConfigId;
        mDamageInfo.Id = def.ID;
        Facade.DispatchLuaCtrl(ConstCtrl.MonsterDamage, mDamageInfo);
    }

    static void CreateDamageUI(ComDamage hit, int damage, AttributeEntity def)
    {
        // A hit that changed nothing shows no number.
        if (damage == 0 || !hit.IsShowDamageText)
            return;

        // Healing by a buff comes as -30 and is shown as 30, while the sign still picks the kind
        // of text.
        Stage.Current.DamageText(def, hit.IsFromBuff ? Math.Abs(damage) : damage, GetTextType(hit, damage), null);
        if (!hit.IsFromBuff && !hit.IsCrit)
            hit.IsTalent = false;
    }

    /// <summary>
    /// The first match wins, so the order is the rule: a crit of an artifact is shown as a crit,
    /// and a buff as a buff whatever else is set.
    /// </summary>
    static eDamageTextType GetTextType(ComDamage hit, int damage) => hit switch
    {
        { IsFromBuff: true } => damage < 1 ? eDamageTextType.PVPAddHpText : eDamageTextType.BuffDamage,
        { IsCrit: true } => eDamageTextType.PVECrit,
        { IsArtifact: true } => eDamageTextType.ArtifactSkill,
        { IsTrueDamage: true } => eDamageTextType.PVETrueDamage,
        { IsTalent: true } => eDamageTextType.PVETalent,
        _ => eDamageTextType.Normal,
    };
}
