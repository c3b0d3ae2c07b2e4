namespace Brenk;

/// <summary>Sums up what the skills of a unit deal, to show it as one number.</summary>
public sealed class SkillDamageTracker : ICom
{
    readonly Dictionary<int, (int Damage, Vector3 Pos)> mSkillDamage = [];

    /// <summary>The number is shown where the last hit was.</summary>
    public void AddSkillDamage(int skillId, int damage, Vector3 pos) => mSkillDamage[skillId] = (GetSkillDamage(skillId) + damage, pos);
    public int GetSkillDamage(int skillId) => mSkillDamage.GetValueOrDefault(skillId).Damage;
    public void ClearSkillDamage(int skillId) => mSkillDamage.Remove(skillId);

    /// <summary>Shows the sum and begins anew.</summary>
    public void CheckShowDamage(int skillId, bool pause)
    {
        if (!mSkillDamage.TryGetValue(skillId, out var sum) || sum.Damage <= 0)
            return;

        mSkillDamage[skillId] = sum with { Damage = 0 };
        Stage.Current.DamageText(sum.Pos, sum.Damage, pause ? eDamageTextType.TotalPlus : eDamageTextType.Total, null);
        if (pause)
            BattleController.Instance.PauseFor(FramesToRead);
    }

    const int FramesToRead = 45;

    protected override void OnDispose() => mSkillDamage.Clear();
}
