/*
 * Works out what a hit takes and hands it on to be booked. Damage picks the defence by type,
 * GetDamageByAtkAndDef sets the attack against it, and the restraint between camps scales the
 * result. GetDamageAfterShareDamage then lets a protector take his part, or adjusts the damage to
 * the one who was hit. AddDamageToEntity turns the sign round, because Note takes damage as a
 * value below 0. The formulas are static; the totals belong to the instance.
 */
namespace Brenk;

/// <summary>What a hit takes, and who has done how much.</summary>
public sealed partial class PVPDamageUtil : QSingleton<PVPDamageUtil>
{
    /// <summary>
    /// Penetration and UnHurt count in ten-thousandths: 500 is 5 percent.
    /// </summary>
    const float PerTenThousand = 0.0001f;
    const float DefensePower = 0.2747f;
    const float DefenseFactor = 0.0458f;
    const float MostByDefense = 0.8f;

    /// <summary>
    /// Static, and Reset does not clear it, so a pair of camps is warned of once and not again in
    /// the next battle.
    /// </summary>
    static readonly HashSet<(int, int)> mMissingCamps = [];

    /// <summary>What an attack does before skills, luck and the rest.</summary>
    public static int Damage(eAttackDamageType damegeType, int atk, PVPEntity? attackItem, PVPEntity? defenseItem, bool isRealDamage)
    {
        if (attackItem == null || defenseItem == null)
            return 0;
        // The damage of an artifact comes from its own level and skill; attack, defence and camps
        // play no part.
        if (attackItem is PVPArtifactSkill artifact)
            return GetArtifactSkillDamage(artifact);

        // Under a shield, nobody needs armour.
        isRealDamage |= defenseItem.DamageShield > 0;
        var damage = damegeType switch
        {
            eAttackDamageType.PhysicalAttack => Physical(),
            eAttackDamageType.MagicAttack => Magic(),
            eAttackDamageType.PhyCombineMag => Saturate((long)Physical() + Magic()),
            _ => Unknown(damegeType),
        };
        // Rounded down after the restraint, so a rate of 0.5 turns a damage of 1 into 0. The
        // minimum of 1 holds only before this step.
        return UtilBattle.MathFloor(GetRestraint(attackItem.GetCamp(), defenseItem.GetCamp()) * (float)damage);

        // Both use the full attack, so the combined type strikes twice with it, once against each
        // defence.
        int Physical() => Against(defenseItem.PhysicalDefense, eAttribute.PhysicalDefenseChangeRatio);
        int Magic() => Against(defenseItem.MagicDefense, eAttribute.MagicDefenseChangeRatio);
        int Against(int defense, int changeRatio) => GetDamageByAtkAndDef(
            defense, atk, attackItem.Penetration, defenseItem.UnHurt, isRealDamage, (float)defenseItem.GetBasicAddBuffData(changeRatio));
    }

    static int Unknown(eAttackDamageType type)
    {
        Logger.LogErrorOnce($"错误的伤害类型{type}");
        return 0;
    }

    /// <summary>An attack against a defence; at least 1.</summary>
    public static int GetDamageByAtkAndDef(int defense, int atk, float penetration, float unHurt, bool isRealDamage, float changeRatio)
    {
        // Real damage passes over UnHurt but keeps penetration. With 500 against 1500, a normal
        // hit gets -0.1 here and does 0.9 of its damage.
        var more = (penetration - (isRealDamage ? 0 : unHurt)) * PerTenThousand;
        // The share grows ever more slowly with defence: about 0.31 at 1000, and the cap of 0.8 at
        // roughly 33000.
        var byDefense = isRealDamage ? 0 : MathF.Min(Numbers.Pow(defense, DefensePower) * DefenseFactor, MostByDefense);
        // The change ratio counts for real damage, too. Below 0 it can at most cancel the defence,
        // as the sum stops at 0; it never adds to the attack.
        var reduction = Math.Clamp((double)(Math.Clamp(changeRatio, -1, 1) + byDefense), 0, 1);
        // An UnHurt beyond 10000 would make the last factor negative, so it stops at 0, and the
        // hit still does 1.
        var damage = UtilBattle.MathFloor(Math.Max(1, (1 - reduction) * atk * Math.Max(0, 1 + more)));
        UtilBattle.Debug($"【damage】 GetDamageByAtkAndDef {damage}");
        return damage;
    }

    static float GetRestraint(int attackCamp, int defenseCamp)
    {
        // Camps count from 1, so camp 1 reads entry 0. Without a row the comparison with null is
        // false and the pair ends up as equals.
        var rates = ConfigMgr.GetCConfigCfgRestraint().GetItemNoCheck(attackCamp)?.damageRate;
        if (defenseCamp <= rates?.Count)
            return rates[defenseCamp - 1];

        if (mMissingCamps.Add((attackCamp, defenseCamp)))
            Logger.LogWarning($"CfgRestraint does not say what camp {attackCamp} does to camp {defenseCamp}: they fight as equals.");
        return 1;
    }

    static int GetArtifactSkillDamage(PVPArtifactSkill artifact)
    {
        var damage = artifact.SkillData?.GetFirstSkill(eSkillTriggerType.ArtifactSkill) is { } skill ? GetArtifactSkillDamage(skill.SkillConfigId, artifact) : 0;
        UtilBattle.Debug($"【damage】 GetArtifactSkillDamage {damage}");
        return damage;
    }

    public static int GetArtifactSkillDamage(int configSkillId, AttributeBase en)
    {
        // The level is rounded down before the power is taken, so a fraction of a level adds
        // nothing. The fixed damage from the skill's row comes on top, or 0 without a row.
        var level = UtilBattle.MathFloor(en.GetBasicAddBuffData(eAttribute.RefineLevel));
        var firm = ConfigMgr.GetSkillConfig().GetItem(configSkillId)?.realDamage ?? 0;
        return UtilBattle.MathFloor(Numbers.Pow(level, Const.SKILL_ARTIFACT_RATE_PVP_B) * Const.SKILL_ARTIFACT_RATE_PVP_A + firm);
    }

    /// <summary>What is left for the one who was hit, when somebody of his side has taken his part of it.</summary>
    public static int GetDamageAfterShareDamage(PVPEntity attack, PVPEntity defense, int damage, PVPDatas datas, PVPSkillBase? sourceSkill)
    {
        // Nobody shares when the side has no protector, or when he is the one who was hit.
        if (damage <= 0 || datas.DictCurrent.TryGet((int)defense.Side) is not { } protector || protector.ID == defense.ID)
            return FixedDamageByDef(attack, defense, damage);

        // At a rate of 0.25, a damage of 100 puts 25 on the protector, adjusted to his own
        // weaknesses and booked at once, and 75 comes back to the caller.
        var share = (int)(protector.ShareDamageRate * damage);
        AddDamageToEntity(attack, protector, FixedDamageByDef(attack, protector, share), true, datas, sourceSkill, false);
        return damage - share;
    }

    /// <summary>What the vulnerable, and those whom the attacker knows how to hit, take more.</summary>
    static int FixedDamageByDef(PVPEntity attack, PVPEntity defense, int damage)
    {
        // Vulnerability is a factor as it stands, the career rate comes on top of 1: 100 with 1.5
        // and 0.25 becomes 150, then 187.5, and 187 after rounding. A value of 0 or less changes
        // nothing.
        var fixedDamage = (float)damage;
        if (damage > 0)
        {
            if (defense.Vulnerability > 0)
                fixedDamage = defense.Vulnerability * fixedDamage;
            if (CareerRate(attack, defense.Career) is > 0 and var rate)
                fixedDamage *= rate + 1;
        }

        UtilBattle.Debug($"FixedDamageByDef {fixedDamage}");
        return UtilBattle.MathFloor(fixedDamage);
    }

    static float CareerRate(PVPEntity attack, eCareer career) => career switch
    {
        eCareer.Fire => attack.CareerFireDamageRate,
        eCareer.Earth => attack.CareerEarthDamageRate,
        eCareer.Wind => attack.CareerWindDamageRate,
        eCareer.Water => attack.CareerWaterDamageRate,
        _ => 0,
    };

    /// <summary>Takes health without a hit, or gives it when the damage is below 0.</summary>
    public static void AddDamageToEntity(
        AttributeBase? atk, AttributeBase def, int damage, bool isShowUI, PVPDatas datas, ISkillAdpator? sourceSkill, bool isFromSelf)
    {
        // Only real losses are held off; a heal, or a damage of 0, still goes through to Note.
        if (damage >= 1 && !def.IsHurtable)
            return;

        UtilBattle.Debug($"[DoDamage] AddDamageToEntity");
        Instance.Note((PVPEntity?)atk, (PVPEntity)def, -damage, sourceSkill, isFromSelf);
        if (damage > 0 && isShowUI)
            def.AddDamageTip(def.ID, damage, eDamageTextType.PVPNormal, sourceSkill,
                def.GetComp<PVPComAttack>() is { IsFromBuff: true } ? eTipType.Buff : eTipType.Damage);
    }

    /// <summary>What is beyond an int is as much as there can be. It must never turn into a heal.</summary>
    internal static int Saturate(long damage) => (int)Math.Clamp(damage, -int.MaxValue, int.MaxValue);
}
