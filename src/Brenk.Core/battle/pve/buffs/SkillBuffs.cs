/*
 * Three buffs that act on attacks and skills. The first two change their owner in AddCalc and need
 * RemoveCalc to settle it again, while the third watches his health in Execute and acts once.
 */
namespace Brenk;

/// <summary>Faster or slower attacks, in hundredths. Every time that it works, it adds to the times before.</summary>
public sealed class BuffAttackSpeed(BuffStart start) : BuffBase(start)
{
    const string ForTheOtherBattle = "pvp buff 配置错误了 此buff是pve的";

    public override void AddCalc(AttributeBase entity, IBattleData datas)
    {
        // The base is not called here, so Give below is what hands the value over.
        // ExitAttackSpeedBuff later gets the same undivided number as EnterAttackSpeedBuff.
        if (entity is not AttributeEntity owner)
        {
            Logger.LogErrorOnce(ForTheOtherBattle);
            return;
        }

        Give(owner, eAttribute.AttackSpeed, data / 100);
        owner.EnterAttackSpeedBuff(data);
    }

    public override void RemoveCalc(AttributeBase entity, IBattleData datas)
    {
        base.RemoveCalc(entity, datas);
        (entity as AttributeEntity)?.ExitAttackSpeedBuff(data);
    }
}

/// <summary>More luck with skills that need some.</summary>
public sealed class BuffCastProbability(BuffStart start) : BuffBase(start)
{
    public override void AddCalc(AttributeBase entity, IBattleData datas)
    {
        base.AddCalc(entity, datas);
        (entity as AttributeEntity)?.Skills?.ResetAllProbalilitySkill();
    }

    public override void RemoveCalc(AttributeBase entity, IBattleData datas)
    {
        base.RemoveCalc(entity, datas);
        (entity as AttributeEntity)?.Skills?.ResetAllProbalilitySkill();
    }
}

/// <summary>Breaks off the skill of its owner once he has lost so many hundredths of his health.</summary>
public sealed class BuffInterruptSkillByHp(BuffStart start) : BuffBase(start)
{
    long mHpAtEntry;

    protected override void OnEnter(AttributeBase entity, IBattleData datas)
    {
        base.OnEnter(entity, datas);
        mHpAtEntry = entity.Hp;
    }

    public override void Execute(AttributeBase entity, IBattleData datas)
    {
        base.Execute(entity, datas);
        var lost = mHpAtEntry - entity.Hp;
        // The share is of MaxHp, not of the health at entry: with 1000 at most, 800 at entry and
        // 20 in data, it works from 600 down. The first test keeps a share of 0 from working
        // without any loss.
        if (lost <= 0 || lost < data * entity.MaxHp / 100)
            return;

        var (owner, battle) = ((AttributeEntity)entity, (BattleDatas)datas);
        // With nothing to break off the buff stays, and the loss still counts against the next
        // skill he casts.
        if (owner.Skills is not { SkillCurrent: { } skill } skills || !skill.IsCasting(battle))
            return;

        skill.Clear(owner, battle);
        skills.SkillCurrent = null;
        Duration = 0;
    }

    public override void AddCalc(AttributeBase entity, IBattleData datas) { }
}
