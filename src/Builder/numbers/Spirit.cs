namespace Builder;

/// <summary>A row of Numbers/spirits.json: who fights in the tea contest.</summary>
/// <param name="Name">The key of its name among the texts.</param>
/// <param name="Camp">Its element, for CfgRestraint.</param>
/// <param name="Range">How far it strikes, as the book tells it.</param>
/// <param name="Skills">Rows of CfgSkill, the trick last.</param>
sealed record Spirit(int Id, string Name, int Camp, float Hp, float Attack, int DamageType, int PhyDef, int MagDef, float Range, int[] Skills)
{
    // With a tray's factor, rules can still count it.
    const int Most = 100_000_000;

    public IEnumerable<string> Faults()
    {
        if (Hp is <= 0 or > Most || Attack is < 0 or > Most)
            yield return $"hp is above 0, attack no smaller than 0, and {Most} is the most for both";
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

    const int Places = 6, MostSpirits = 5, MostFactor = 20;

    public IEnumerable<string> Faults()
    {
        if (Spirits.Length != Places || Spirits.All(spirit => spirit == 0))
            yield return $"spirits: a tray has {Places} places, 0 for an empty one, and somebody on it";
        var seated = Array.FindAll(Spirits, spirit => spirit != 0);
        if (Id == Own && Spirits.Length == Places && (seated.Length > MostSpirits || seated.Distinct().Count() < seated.Length))
            yield return $"spirits: on the player's tray there are {MostSpirits} at most, each once";
        if (Factor is <= 0 or > MostFactor)
            yield return $"factor is above 0, and {MostFactor} is the most";
    }
}
