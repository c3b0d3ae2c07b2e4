namespace Brenk;

/// <summary>What a kind of skill cannot do without in the tables. Each kind says it in its own row, and the builder looks for it.</summary>
[Flags]
public enum SkillNeeds
{
    None = 0,
    Target = 1,                 // a target, which chooses whom it meets
    TargetUnlessAimed = 2,      // the same, where the player does not choose
    Speed = 4,                  // a moveSpeed for its bullets, if it names any: by night, one without never arrives
    Bullet = 8 | Speed,         // a buttleId, and a bullet that arrives
    Bullets = 16 | Bullet,      // the same, and a bulletList does as well
    Area = 32,                  // an aoeRangeType for its bullet, if that is one that hits all around
    Summon = 64,                // a summonId, the row that says whom it calls
}
