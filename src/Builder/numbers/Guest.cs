namespace Builder;

/// <summary>A row of Numbers/enemies.json.</summary>
/// <param name="Name">The key of its name among the texts.</param>
/// <param name="Lives">What it takes when it gets in.</param>
/// <param name="Bar">Its kind of health bar; 3 is a boss.</param>
/// <param name="DeadSound">A row of Art/audio/audio.json; 0: it falls in silence.</param>
/// <param name="Height">How high it flies.</param>
/// <param name="Skill">A row of CfgSkill.</param>
/// <param name="HurtSound">Its cry when it is hit, a row like DeadSound; 0: it stays silent.</param>
/// <param name="Answers">Towers that help against it, the first to call first.</param>
sealed record Guest(
    int Id, string Name, float Hp, float Speed, int PhyDef, int MagDef, int DefenseType, int Lives, int Coins, int Energy, int Bar, int DeadSound,
    float Height = 0, int Skill = 0, int HurtSound = 0, int[]? Answers = null)
{
    public IEnumerable<string> Faults()
    {
        if (Hp <= 0 || Speed <= 0)
            yield return "hp and speed are above 0";
        if (Lives < 0 || Coins < 0 || Energy < 0)
            yield return "lives, coins and energy are no smaller than 0";
        if (DefenseType is < 1 or > 3)
            yield return "defenseType: 1 walks, 2 flies; an attackType of 3 reaches both";
        if (!Enum.IsDefined((Brenk.eHpType)Bar))
            yield return $"bar: there is no {Bar}, see eHpType";
    }
}
