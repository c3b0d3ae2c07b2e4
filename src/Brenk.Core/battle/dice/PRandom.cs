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
    public bool PVP_IsVaild(float p)
    {
        UtilBattle.Debug($"[DoDamage] PVP_IsVaild ");
        return PVPRndUtil.GetNumber() - 1 <= p;
    }

    /// <summary>Whether a hit among generals is a hard one.</summary>
    public bool CalcPVPCrit(AttributeBase attack, AttributeBase defense)
    {
        if (!attack.IsCanCalcCrit() || !defense.IsCanCalcCrit())
            return false;

        var critic = Get(attack, eAttribute.Critic);
        var against = critic + Get(attack, eAttribute.CritK1);
        if (against == 0)
        {
            UtilBattle.Debug($"[CalcPVPCrit] K1 + critValue false ");
            return false;
        }

        var isCrit = Roll(Get(attack, eAttribute.CritChangeRatio), critic - Get(defense, eAttribute.AntiCritic), against, out var draw);
        UtilBattle.Debug($"[CalcPVPCrit] {isCrit} {draw}");
        return isCrit;
    }

    /// <summary>Whether a general gets out of the way of a hit. From friends nobody does.</summary>
    public bool CalcPVPDodge(AttributeBase attack, AttributeBase defense)
    {
        if (!attack.IsCanCalcDodge() || !defense.IsCanCalcDodge() || defense.IsFriend(attack))
            return false;

        var dodge = Get(defense, eAttribute.Dodge);
        var against = dodge + Get(defense, eAttribute.DodgeK2);
        if (against == 0)
        {
            Logger.LogError("PVP闪避公式除数为0");
            return false;
        }

        var isDodged = Roll(Get(defense, eAttribute.DodgeChangeRatio), dodge - Get(attack, eAttribute.HitRate), against, out var draw);
        UtilBattle.Debug($"[CalcPVPDodge] {isDodged} {draw}");
        return isDodged;
    }

    static float Get(AttributeBase entity, int type) => (float)entity.GetBasicAddBuffData(type);

    /// <summary>What one has more than the other counts for half at most; only the bonus can make it certain.</summary>
    static bool Roll(float bonus, float more, float against, out int draw)
    {
        var chance = Numbers.Clamp01(Math.Clamp(bonus, -1, 1) + MathF.Min(MathF.Max(more, 0) / against, 0.5f));
        draw = PVPRndUtil.GetRawNumByNow(BattleModel.Instance.Now);
        return draw <= (int)(chance * 10_000);
    }

    public static Color RandomColor => new(Rng.Shared.Float(), Rng.Shared.Float(), Rng.Shared.Float());
}
