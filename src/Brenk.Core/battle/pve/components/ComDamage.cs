namespace Brenk;

/// <summary>A hit that has been worked out and is now dealt and shown.</summary>
public sealed class ComDamage : ICom
{
    /// <summary>No id: 0 is the first entity of a battle.</summary>
    public const int Nobody = -1;

    public int damage { get; set; }

    /// <summary>Whose hit it is.</summary>
    public int AtkId { get; set; } = Nobody;

    /// <summary>It has yet to be shown.</summary>
    public bool IsDamage { get; set; }
    public bool IsCrit { get; set; }
    public bool IsFromBuff { get; set; }
    public bool IsArtifact { get; set; }
    public bool IsTalent { get; set; }
    public bool IsTrueDamage { get; set; }
    public bool IsShowDamageText { get; set; } = true;

    protected override void OnDispose()
    {
        damage = 0;
        AtkId = Nobody;
        IsDamage = false;
        IsCrit = false;
        IsFromBuff = false;
        IsArtifact = false;
        IsTalent = false;
        IsTrueDamage = false;
        IsShowDamageText = true;
    }
}
