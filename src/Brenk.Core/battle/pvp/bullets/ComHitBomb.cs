namespace Brenk;

/// <summary>The bombs that hang on somebody.</summary>
public sealed class ComHitBomb : ICom
{
    public List<PVPEntityHitBomb> Bombs { get; } = [];

    /// <summary>Who struck whoever carries them last.</summary>
    public PVPEntity? Attack { get; set; }

    public void TryAddHitBomb(PVPEntity en, PVPEntity target, PVPSkillBase srcSkill, List<int> data) { }
    public void OnGotHit(IUnitWithSide attackUnit, IUnitWithSide defenseUnit) { }
    public void RemoveBomb(PVPEntityHitBomb bomb) => Bombs.Remove(bomb);
    protected override void OnDispose() => Bombs.Clear();
}
