namespace Brenk;

/// <summary>The one great skill of a side, once in a battle.</summary>
public sealed class PVPArtifactSkill : PVPVirtualEntity
{
    public override eAutoIdKey IdKind => eAutoIdKey.Artifact;
    public override bool IsCanCalcCrit() => true;
    public override bool IsCanCalcDodge() => true;

    public bool mIsCasted { get; set; }
    public bool IsCasted() => mIsCasted;

    public PVPSkillBase? GetArtifactSkill() => SkillData?.GetFirstSkill(eSkillTriggerType.ArtifactSkill);
    public int GetSkillId() => GetArtifactSkill()?.SkillConfigId ?? 0;

    // In frames.
    public int GetCD() => GetArtifactSkill()?.CDFrame(this) ?? 0;
    public int GetMaxCD() => GetArtifactSkill()?.ConfigWaitFrame ?? 0;

    /// <summary>It has to wait once, from the beginning of the battle.</summary>
    public bool IsCanCast(PVPDatas datas) =>
        !mIsCasted && GetArtifactSkill() is { } skill && datas.Now >= UtilBattle.GetFrameByTime(skill.Config?.waitTime ?? 0);

    public void Cast(PVPDatas datas)
    {
        if (!IsCanCast(datas))
            return;

        mIsCasted = true;
        CastWithFocus(GetArtifactSkill()!, datas);
    }

    /// <summary>Its skill goes by the clock of the battle.</summary>
    public override void UpdateLogic(IBattleData datas)
    {
        base.UpdateLogic(datas);
        SkillData!.Update(this, ((PVPDatas)datas).Now, datas);
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        mIsCasted = false;
    }
}
