namespace Brenk.Guide;

/// <summary>While the finger is off the target: marks that pulse where the trick should land, and faint ones where it would.</summary>
sealed class GuideMarks
{
    const float LinkWidth = 5.5f;
    const float Pulse = 0.1f, Faint = 0.3f;

    ActiveSkillRangeDisplayComp? mWanted, mPresent;

    /// <summary>Without a wanted point both are at the finger.</summary>
    public void Show(AttributeTower tower, PVESkill skill, Vector3 finger, Vector3? wanted, AttributeEntity? guest)
    {
        var data = new ActiveSkillRangeData(tower, tower.PosCurrent, skill.CastPreviewRange());
        mWanted = Take(mWanted, "GuideWanted", data with { TweenAlphaRate = Pulse });
        mPresent = Take(mPresent, "GuidePresent", data with { AlphaRate = Faint });
        if (!mWanted.IsCreated || !mPresent.IsCreated)
            return;

        CastRangeMgr.SetRangeComState(skill, wanted ?? finger, mWanted, tower);
        CastRangeMgr.SetRangeComState(skill, finger, mPresent, tower);
        mWanted.Hide(AimMarks.Area | AimMarks.SelfRange);
        if (skill.CastType != eCastType.CurSelectedTarget)
            return;

        if (guest == null)
        {
            UtilLog.LogInfo("target is null");
            return;
        }

        mPresent.SetTargetLink(tower.PosCurrent, LinkWidth, UtilBattle.ClampPos(finger, tower.PosCurrent, data.Radius));
        mWanted.SetTargetLink(tower.PosCurrent, LinkWidth, guest.PosCurrent);
    }

    public void Hide()
    {
        Hide(mWanted);
        Hide(mPresent);
    }

    static void Hide(ActiveSkillRangeDisplayComp? marks)
    {
        if (marks is { IsGivenBack: false } && marks.IsAlive())
            marks.SetShowState(false);
    }

    // The end of a battle takes them back. Their pools are their own, for their colours stay changed.
    static ActiveSkillRangeDisplayComp Take(ActiveSkillRangeDisplayComp? marks, string pool, ActiveSkillRangeData data)
    {
        if (marks is not { IsGivenBack: false } || !marks.IsAlive())
            marks = UIPoolableFactory.Get<ActiveSkillRangeDisplayComp, ActiveSkillRangeData>(data, pool);
        else if (marks.Data != data)
            marks.Set(data);
        marks.SetShowState(true);
        return marks;
    }
}
