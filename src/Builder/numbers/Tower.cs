namespace Builder;

/// <summary>A row of Numbers/towers.json. Lists have a value for each level.</summary>
/// <param name="Name">The key of its name among the texts.</param>
/// <param name="Speed">Attacks in a second.</param>
/// <param name="Normal">Its skill at each level, and with <paramref name="Trick"/> the one that players cast: rows of CfgSkill.</param>
sealed record Tower(int Id, string Name, int[] Price, int[] Attack, float Speed, int DamageType, int AttackType, int[] Normal, int Trick)
{
    /// <summary>What doesn't fit together within the row.</summary>
    public IEnumerable<string> Faults()
    {
        if (Price.Length == 0 || Attack.Length < Price.Length || Normal.Length < Price.Length)
            yield return "price, attack and normal need a number for each level";
        if (Speed < 0 || Price.Concat(Attack).Any(number => number < 0))
            yield return "speed, price and attack are no smaller than 0";
        if (DamageType <= 0 || !Enum.IsDefined((Brenk.eAttackDamageType)DamageType))
            yield return $"damageType: there is no {DamageType}, see eAttackDamageType";
        if (AttackType is < 1 or > 3)
            yield return "attackType: 1 reaches who walks, 2 who flies, 3 both";
    }
}
