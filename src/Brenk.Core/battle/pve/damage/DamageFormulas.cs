namespace Brenk;

/// <summary>What some skills make of their damage, by the formulatype of their rows. 0 makes nothing of it.</summary>
static class DamageFormulas
{
    const int Most = 10;

    static readonly Formula[] Formulas =
    [
        (in _, damage) => damage,

        // The more often the same one is hit, the more it hurts.
        (in hit, damage) => hit.SameTargetHitCount > 0 ? (int)((Math.Min(hit.SameTargetHitCount, Most) * 0.04f + 1) * damage) : damage,

        // Made for crowds: against few, it is weak.
        (in hit, damage) => (int)(MathF.Min(Log(hit.MultiAttackFactor + 1, 10) * 1.2f, 1) * damage),
        (in hit, damage) => (int)(MathF.Min(Log(hit.MultiAttackFactor + 1, 17) * 1.2f, 1) * damage),

        (in hit, damage) => hit.Bullet == null ? damage : ByCount(hit.Bullet.SameTargetHitCount, damage),
        (in hit, damage) => ByCount(hit.MultiAttackFactor, damage),
        ByEarlierHits,

        // More against those who are hurt already, or against those who are not.
        (in hit, damage) => (int)((1.1 - Square(Health(hit))) * damage / 0.92 + hit.FirmDamage),
        (in hit, damage) => Add(damage, Log(Combo(hit), 2) * (damage * 0.44f)),
        (in hit, damage) => Add(damage, Log(Combo(hit), 10) * (damage * 4.45f)),
        (in hit, damage) => Add(damage, Log(hit.MultiAttackFactor, 10) * (damage * 1.1f)),
        (in hit, damage) => (int)((1.1 - Square(1 - Health(hit))) / 0.92 * damage),

        (in hit, damage) => Add(damage, MathF.Min(1.38f, Log(Math.Min(3, hit.Skill?.SameTargetHitCount ?? 0), 2.5f) * 1.15f) * damage),
    ];

    delegate int Formula(in Hit hit, int damage);

    public static int Run(in Hit hit, int damage) =>
        (uint)hit.Row.formulatype < Formulas.Length ? Formulas[hit.Row.formulatype](hit, damage) : damage;

    static int ByEarlierHits(in Hit hit, int damage)
    {
        if (hit.Skill is not { } skill)
            return damage;

        skill.AddHitCountRecord(hit.Target.ID);
        return Add(damage, damage * 4.45f * Log(skill.GetHitCount(hit.Target.ID), 10));
    }

    static int ByCount(int count, int damage) => (int)(((Math.Min(count, Most) - 5) * 0.2 + 1) * damage);
    static int Combo(in Hit hit) => hit.Skill?.OwnerTower?.SkillComboCount ?? 1;
    static float Health(in Hit hit) => Numbers.Clamp01(hit.Target.HpRatio);
    static double Square(double value) => value * value;

    // Nothing has been counted yet: that is as good as one.
    static float Log(int count, float root) => Numbers.Log(Math.Max(count, 1), root);

    /// <summary>Damage and a whole number more. Too much is as much as there can be.</summary>
    public static int Add(int damage, double more) => (int)(damage + Math.Truncate(more));
}
