namespace Brenk;

/// <summary>The bombs that hang on somebody.</summary>
public sealed class ComHitBomb : ICom
{
    const float Gap = 2;

    public List<PVPEntityHitBomb> Bombs { get; } = [];

    /// <summary>Who struck whoever carries them last.</summary>
    public PVPEntity? Attack { get; set; }

    /// <summary>Hangs one more on him: row of its bullet, who counts, hits until it bursts, the most of this look.</summary>
    public void TryAddHitBomb(PVPEntity en, PVPEntity target, PVPSkillBase srcSkill, List<int> data)
    {
        if (data is not [var bulletId, _, var last, ..] || CountBombById(bulletId) >= (data is [_, _, _, var most, ..] ? most : last))
            return;

        var bomb = PVPController.Instance.CreateEntityHitBomb(en, target);
        bomb.SetConfig(data);
        bomb.SouceSkill = srcSkill;
        bomb.AttackData.SkillId = srcSkill.SkillConfigId;
        Bombs.Add(bomb);

        // The hit that brings the first one is the first that counts.
        Attack ??= en;
    }

    int CountBombById(int bulletId)
    {
        var look = ConfigMgr.GetBulletConfig().GetItem(bulletId)?.res;
        var count = 0;
        foreach (var bomb in Bombs)
            count += bomb.ModelId == look ? 1 : 0;
        return count;
    }

    public void OnGotHit(IUnitWithSide attackUnit, IUnitWithSide defenseUnit)
    {
        foreach (var bomb in Bombs)
        {
            if (bomb.IsAllyAccept || attackUnit.GetSide() == defenseUnit.GetSide())
                bomb.TakeHit();
        }
    }

    public void RemoveBomb(PVPEntityHitBomb bomb) => Bombs.Remove(bomb);

    /// <summary>They hang side by side.</summary>
    public float GetPosOffSet(PVPEntityHitBomb hitBomb) =>
        Bombs.IndexOf(hitBomb) is >= 0 and var index ? (index - (Bombs.Count - 1) * 0.5f) * Gap : 0;

    protected override void OnDispose()
    {
        Bombs.Clear();
        Attack = null;
    }
}
