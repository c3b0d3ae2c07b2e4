namespace Brenk;

/// <summary>The dice of the battles. Without a seed, no two battles against guests are alike.</summary>
public sealed class PRandom
{
    /// <summary>What the rules draw from. Pictures and sounds have dice of their own.</summary>
    public Rng Rng { get; private set; } = new();

    /// <summary>From here on the same draws come again; 0 is as good as none.</summary>
    public void SetSeed(int s) => Rng = new Rng(s);

    /// <summary>From min up to, but not including, max.</summary>
    public int PVERange(int min, int max) => Rng.Int(min, max);

    public bool CalcCrit(float p) => Rng.Float() < p;
    public bool CalcNormalSkillMiss(float p) => Rng.Float() < p;
    public bool CalcPVEDodge(int hitRate, int dodgeRate) => dodgeRate != 0 && Rng.Float() <= dodgeRate - hitRate;
    public bool CalcKnock(int probability) => probability >= Rng.Int(1, 101);

    /// <summary>A chance in a hundred.</summary>
    public bool IsVaild(float p) => Rng.Int(0, 100) <= p;

    /// <summary>A chance in a hundred that comes the same from the same seed.</summary>
    public bool PVP_IsVaild(float p) => PVPRndUtil.GetNumber() - 1 <= p;

    public static Color RandomColor => new(Rng.Shared.Float(), Rng.Shared.Float(), Rng.Shared.Float());
}
