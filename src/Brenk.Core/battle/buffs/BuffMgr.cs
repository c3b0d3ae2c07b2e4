namespace Brenk;

/// <summary>Whoever gives a buff, gives it here.</summary>
public static class BuffMgr
{
    /// <summary>Gives a buff by its id, now or after the delay in its row. With −1, it lasts as long as the row says.</summary>
    public static void AddBuff(
        int id, AttributeBase? attacker, AttributeBase? defense, ISkillAdpator? sourceSkill, IBattleData datas,
        int forceDuration = -1, AttributeBase? forceTarget = null) => throw new NotImplementedException();

    /// <summary>What an attacker would deal with a hit.</summary>
    public static int GetDamage(eAttackDamageType damegeType, AttributeBase attacker, AttributeBase defense) => throw new NotImplementedException();

    // The buffs that a skill brings: to those it hits, to its owner before a cast and after a kill.
    public static void AddBuffByCastTarget(int skillId, AttributeBase attacker, AttributeBase defense, ISkillAdpator? skillSource, IBattleData datas) => throw new NotImplementedException();
    public static void AddBuffBySkillBefore(int skillId, AttributeBase attacker, AttributeBase defense, ISkillAdpator? skillSrc, IBattleData datas) => throw new NotImplementedException();
    public static void AddBuffByKillMonster(int skillId, AttributeBase attacker, AttributeBase defense, ISkillAdpator? skillSrc, IBattleData datas) => throw new NotImplementedException();
}
