/*
 * Holds who is casting an active skill with a half pause, and whom that skill meets.
 * CastSkillWithHalfPauseCheck casts, notes the pause and sets a timer, which calls FinishHalfPause
 * after the skill's PauseTime. Meanwhile AddMask gathers the ids that stand out. The frame loop
 * asks IsAnyHalfPausingNow and stops energy and UI time, which is why the pauses are part of the
 * state hash and the masks are not.
 */
namespace Brenk;

/// <summary>While a general casts his active skill, only he and what is his go on. Several may do so at the same time.</summary>
public static class PVPHalfPauseMgr
{
    /// <summary>
    /// AddHalfPause lets a caster in once and keeps null skills out.
    /// </summary>
    static readonly List<(PVPEntity Caster, PVPSkillBase Skill)> mPauses = [];

    /// <summary>Who stands out meanwhile, and the effects of their buffs. Only views ask.</summary>
    static readonly List<int> mMasked = [];

    public static int HalfPauseCount => mPauses.Count;

    /// <summary>
    /// A focus of FocusMgr counts as a half pause even while mPauses is empty.
    /// </summary>
    public static bool IsAnyHalfPausingNow() => HalfPauseCount > 0 || FocusMgr.IsFocusing;

    public static bool IsEntityHalfPausing(PVPEntity? entity)
    {
        if (entity == null)
            return false;

        foreach (var (caster, _) in mPauses)
        {
            if (caster == entity)
                return true;
        }

        return FocusMgr.IsFocusing && entity.ID == FocusMgr.CurrentID;
    }

    public static bool IsSkillHalfPausing(PVPSkillBase? skill)
    {
        foreach (var pause in mPauses)
        {
            if (pause.Skill == skill)
                return true;
        }

        return false;
    }

    public static bool IsMasked(int id) => mMasked.Contains(id);

    /// <summary>Whether that skill is being shown off and meets him.</summary>
    public static bool IsMet(AttributeBase? target, ISkillAdpator? skill) =>
        target != null && IsMasked(target.ID) && IsSkillHalfPausing(skill as PVPSkillBase);

    /// <summary>
    /// Without a half pause everybody qualifies; during one, just those who are masked.
    /// </summary>
    public static bool IsTargetHalfPausing(int id) => HalfPauseCount == 0 || IsMasked(id);
    public static bool IsCurrent(int id) => id == FocusMgr.CurrentID;
    public static bool IsCanDisplayHPBar(int id) => IsTargetHalfPausing(id) && !IsCurrent(id);

    public static void CastSkillWithHalfPauseCheck(PVPEntity en, PVPSkillBase? skill, PVPDatas datas)
    {
        UtilBattle.Debug($"【active】 frame {datas.Now} id {en.ID} cast active {skill?.SkillConfigId}");
        // With no opponent on the field or in reserve nothing is cast, and no pause begins.
        if (skill == null || (en.Side == eBattleSide.Attack ? datas.IsAllDefenseSideDead : datas.IsAllAttackSideDead))
            return;

        PVPSkillMgr.CastSkill(en, skill, datas, true);
        AddHalfPause(en, skill);
        en.MaskSkillId = skill.SkillConfigId;
        PVPRenderCtrl.Instance.DoSkillHalfPauseFx(en, skill, datas);
        PVPRenderCtrl.Instance.ResetHalfPauseDamage();
        // The pause may have ended before this fires; FinishHalfPause then finds no entry and
        // returns.
        BattleModel.Instance.RunFrame(UtilBattle.GetFrameByTime(skill.PauseTime), _ => FinishHalfPause(en, skill, datas));
    }

    public static void AddHalfPause(PVPEntity entity, PVPSkillBase? skill)
    {
        if (skill == null || mPauses.Exists(pause => pause.Caster == entity))
            return;

        mPauses.Add((entity, skill));
        PVPRenderCtrl.Instance.ShowActiveSkillBg(skill.ActiveSkillBgIndex);
    }

    public static void FinishHalfPause(PVPEntity entity, PVPSkillBase skill, PVPDatas datas)
    {
        if (!IsSkillHalfPausing(skill))
            return;

        ClearPause();
        ClearActiveSkillTarget(entity, datas);
        entity.MaskEndFrames = 0;
        entity.MaskSkillId = 0;
        RemoveHalfPause(skill);
        // After the removal, so IsEntityHalfPausing no longer answers true because of this cast.
        PVPRenderCtrl.Instance.RefreshHeroPauseState(datas.AttackGenerals);
        PVPRenderCtrl.Instance.RefreshHeroPauseState(datas.DefenseGenerals);
        entity.HandleRenderEvent(ConstRenderEvent.ForceFace, null);
        PVPRenderCtrl.Instance.CheckHalfPauseTotalDamage();
    }

    static void RemoveHalfPause(PVPSkillBase skill)
    {
        PVPController.Instance.IsActiveSkilling = false;
        // Backwards, as RemoveAt moves the later entries down.
        for (var i = mPauses.Count - 1; i >= 0; i--)
        {
            if (mPauses[i].Skill == skill)
                mPauses.RemoveAt(i);
        }

        // Other casts may still be going on; the background stays until the last one ends.
        if (HalfPauseCount == 0)
            PVPRenderCtrl.Instance.HideActiveSkillBg();
    }

    public static void ClearPause() => PVPRenderCtrl.Instance.ClearPause();

    /// <summary>
    /// Without an entity the list is just emptied, and no view gets its layer back. The ids may be
    /// those of buff effects, so Get is asked, which looks beyond the generals.
    /// </summary>
    public static void ClearActiveSkillTarget(PVPEntity? en, PVPDatas datas)
    {
        if (en != null)
        {
            foreach (var id in mMasked)
                datas.Get(id)?.HandleRenderEvent(ConstRenderEvent.RestoreLayer, null);
        }

        mMasked.Clear();
    }

    public static void AddMask(int targetID)
    {
        // Keeps each id in the list once and spares its buffs a second round.
        if (IsMasked(targetID))
            return;

        mMasked.Add(targetID);
        if (PVPController.IsRender)
            PVPRenderCtrl.Instance.AddMaskAttributeFxLayer(targetID);
        // Just generals on the field bring their buffs along; for others the mask ends with their
        // own id.
        if (PVPController.Instance.DatasInstance.GetRole(targetID)?.GetBuff() is not { } buffs)
            return;

        foreach (var buff in buffs.Buffs)
        {
            PVPRenderCtrl.Instance.HandlerRenderEventSetLayerFxLayer(buff.EffectId);
            // Noted even when nobody looks, unlike the layer of the target above.
            mMasked.Add(buff.EffectId);
        }
    }

    internal static void AddTo(ref StateHash hash)
    {
        // The focus id goes through Stable because ids of effects depend on who looks and would
        // make equal battles differ.
        hash.Add(HalfPauseCount, PVPDatas.Stable(FocusMgr.CurrentID));
        foreach (var (caster, skill) in mPauses)
            hash.Add(caster.ID, skill.SkillConfigId);
    }

    /// <summary>
    /// Timers already set for FinishHalfPause then find nothing to end. Background and layers are
    /// not touched here.
    /// </summary>
    public static void Clear()
    {
        mPauses.Clear();
        mMasked.Clear();
    }
}
