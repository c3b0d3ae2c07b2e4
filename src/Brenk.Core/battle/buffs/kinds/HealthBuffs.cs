namespace Brenk;

/// <summary>Heals or hurts by what its giver's attack was when he gave it.</summary>
public sealed class BuffCalHpByAttack(BuffStart start) : BuffBase(start)
{
    readonly int mAttack = start.Attacker?.PhysicalAttack ?? 0;

    public override void AddCalc(AttributeBase entity, IBattleData datas)
    {
        base.AddCalc(entity, datas);
        ChangeHp(entity, mAttack, datas);
    }
}

/// <summary>Calls its owner back to life if he is dead when it ends.</summary>
public sealed class RebornOnBuff(BuffStart start) : BuffBase(start)
{
    protected override void OnExit(AttributeBase entity, IBattleData datas)
    {
        base.OnExit(entity, datas);
        if (entity.IsDead)
            entity.SetReBornWithHp((int)(BuffConfig.value * entity.MaxHp / 100), SourceSkill);
    }
}

/// <summary>Lets all that its owner would yet suffer from buffs of one kind happen at once, and ends them.</summary>
public sealed class BuffDot(BuffStart start) : BuffBase(start)
{
    /// <summary>The most times that one buff may work at once. Some last for good, and whoever is proof against them would never fall.</summary>
    const int MostTimes = 100_000;

    protected override void OnEnter(AttributeBase entity, IBattleData datas)
    {
        base.OnEnter(entity, datas);
        CalcBuffDot(entity, (int)data, datas, SourceSkill);
    }

    /// <summary>The same without such a buff. Answers those that have ended.</summary>
    public static List<Buff> CalcBuffDot(AttributeBase entity, int type, IBattleData datas, ISkillAdpator? skill)
    {
        var ended = new List<Buff>();
        if (entity.GetBuff() is not { } buffs)
            return ended;

        var hp = entity.Hp;
        foreach (var buff in buffs.Walk())
        {
            if (buff.BuffAttriType != type || !buff.IsPeriodic)
                continue;

            RunOut((BuffBase)buff, entity, datas);
            buffs.RemoveBuff(buff, entity, datas);
            ended.Add(buff);
        }

        // All of it is one number.
        if (entity.Hp < hp)
            datas.ShowDamage(entity, (int)(hp - entity.Hp), eDamageTextType.BuffDamage, skill);
        return ended;
    }

    static void RunOut(BuffBase buff, AttributeBase entity, IBattleData datas)
    {
        // A buff without an interval works in every frame.
        var times = Math.Min(MostTimes, (long)buff.GetLeftTime(entity.GetMyTimeNow()) / Math.Max(1, buff.Interval) + 1);
        buff.IsShowUI = false;
        for (var i = 0; i < times && buff.IsListed && !entity.IsDead; i++)
            buff.Execute(entity, datas);
        buff.IsShowUI = true;
    }

    public override void AddCalc(AttributeBase entity, IBattleData datas) { }
}
