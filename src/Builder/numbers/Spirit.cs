namespace Builder;

/// <summary>A row of Numbers/spirits.json: who fights in the tea contest.</summary>
/// <param name="Name">The key of its name among the texts.</param>
/// <param name="Camp">Its element, for CfgRestraint.</param>
/// <param name="Range">How far it strikes, as the book tells it.</param>
/// <param name="Skills">Rows of CfgSkill, the trick last.</param>
sealed record Spirit(int Id, string Name, int Camp, float Hp, float Attack, int DamageType, int PhyDef, int MagDef, float Range, int[] Skills)
{
    public IEnumerable<string> Faults()
    {
        if (Hp <= 0 || Attack < 0)
            yield return "hp is above 0, and attack is no smaller than 0";
        if (Skills.Length < 2)
            yield return "skills: it needs an attack and, as the last one, a trick";
        if (DamageType is < 1 or > 3)
            yield return "damageType: 1 strikes at phyDef, 2 at magDef, 3 at both";
    }
}

/// <summary>A row of Numbers/trays.json: a line-up, 0 for an empty place.</summary>
/// <param name="Factor">Times health and attack of its spirits.</param>
sealed record Tray(int Id, string Name, float Factor, int[] Spirits)
{
    /// <summary>The player's tray, which has no name.</summary>
    public const int Own = 0;

    const int Places = 6;

    public IEnumerable<string> Faults()
    {
        if (Spirits.Length != Places || Spirits.All(spirit => spirit == 0))
            yield return $"spirits: a tray has {Places} places, 0 for an empty one, and somebody on it";
        if (Factor <= 0)
            yield return "factor is above 0";
    }
}
