namespace Brenk;

/// <summary>The one who casts the skill that belongs to no tower. Nobody sees it.</summary>
public sealed class AttributeArtifactSkill : AttributeEntity
{
    public int mCanCastNum { get; set; } = 1;
    public int secondCDValue { get; set; }
    public int CastedNum { get; private set; }

    public bool IsCasted() => CastedNum > 0;
    public PVESkill? GetArtifactSkill() => Skills?.GetFirstSkill(eSkillTriggerType.ArtifactSkill);
    public int GetSkillId() => GetArtifactSkill()?.SkillConfigId ?? 0;

    /// <summary>If it is time and a cast is left.</summary>
    public void Cast() => throw new NotImplementedException();

    /// <summary>Frames until the next cast, and how many there are in all.</summary>
    public int GetCD() => throw new NotImplementedException();
    public int GetMaxCD() => throw new NotImplementedException();

    protected override void OnDispose()
    {
        base.OnDispose();
        mCanCastNum = 1;
        secondCDValue = 0;
        CastedNum = 0;
    }
}
