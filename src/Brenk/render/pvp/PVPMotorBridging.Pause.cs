namespace Brenk;

// Somebody shows off a skill. Who goes on meanwhile and stands out from the dark, each view sees for itself.
public sealed partial class PVPMotorBridging
{
    /// <summary>How high over its targets the sum of a trick is.</summary>
    const float HeightOfSum = 4.6f;

    /// <summary>How much larger than the usual numbers of healing their sum is.</summary>
    const float SizeOfHealing = 1.4f;

    readonly SkillCamera mCamera = new();

    /// <summary>Who shows off a skill, and what he has done meanwhile.</summary>
    (PVPEntity? Caster, Sum Damage, Sum Healed) mTotal;
    Vector3 mMiddleOfTargets;
    PVPSkillBase? mTrick;

    readonly record struct Sum(long Amount, int Count)
    {
        public Sum With(long more) => more > 0 ? new Sum(Amount + more, Count + 1) : this;
    }

    bool mIsPaused;

    void CheckPause()
    {
        Views.CheckPause();
        var isPaused = Views.Count > 0 && PVPController.Instance.DatasInstance.IsPauseNow;
        if (isPaused != mIsPaused)
            mCamera.SetStill(isPaused);
        mIsPaused = isPaused;
    }

    public override void PauseAllRender(bool isPause) => Views.PauseAllRender(isPause);

    public override void DoSkillHalfPauseFx(PVPEntity entity, PVPSkillBase skill, PVPDatas datas)
    {
        if (!PVPController.IsRender || PVPController.Instance.IsEnd)
            return;

        Try((Me: this, entity, skill, datas), static cast =>
        {
            Views.GetGeneral(cast.entity.ID)?.Grow(cast.skill);
            PVPActiveSkillBgMgr.Instance.MoveTo(cast.entity.BaseData.Position);
            LightUp(cast.entity, cast.skill, cast.datas);
            var places = GetPlaces(cast.entity, cast.skill, cast.datas);
            (cast.Me.mTrick, cast.Me.mMiddleOfTargets) = (cast.skill, places.Targets);
            cast.Me.mCamera.Play(cast.skill.GetCamConfig(), places);
        });
    }

    static void LightUp(PVPEntity caster, PVPSkillBase skill, PVPDatas datas)
    {
        if (BattleProxy.Instance.IsShowBlackBlock)
            skill.TargetList.ForEach(PVPHalfPauseMgr.AddMask);
        if (skill.ActiveSkillMaskType == eActiveSkillMaskType.Normal)
            return;

        var isAttack = skill.ActiveSkillMaskType == eActiveSkillMaskType.SameSide == (caster.Side == eBattleSide.Attack);
        foreach (var general in isAttack ? datas.AttackGenerals : datas.DefenseGenerals)
            PVPHalfPauseMgr.AddMask(general.ID);
    }

    static SkillCamera.Places GetPlaces(PVPEntity caster, PVPSkillBase skill, PVPDatas datas)
    {
        var from = caster.BaseData.Position;
        var (last, farthest, low, high, isEmpty) = (from, from, from, from, true);
        foreach (var id in skill.TargetList)
        {
            if (datas.Get(id) is not { } target)
                continue;

            last = target.BaseData.Position;
            (low, high, isEmpty) = isEmpty ? (last, last, false) : (Vector3.Min(low, last), Vector3.Max(high, last), false);
            if (Vector3.DistanceSquared(last, from) > Vector3.DistanceSquared(farthest, from))
                farthest = last;
        }

        return new SkillCamera.Places(from, last, (from + farthest) / 2, (low + high) / 2);
    }

    public override void TryAddHalfPauseMaskOnDamage(PVPSkillBase skill, PVPEntity from, int targetID, PVPDatas datas)
    {
        if (PVPHalfPauseMgr.IsSkillHalfPausing(skill))
            PVPHalfPauseMgr.AddMask(targetID);
    }

    public override void ShowActiveSkillBg(int tribal)
    {
        if (PVPController.IsRender)
            Try(tribal, PVPActiveSkillBgMgr.Instance.Show);
    }

    /// <summary>Nobody shows off any more. The camera is back by then, unless the battle has hurried.</summary>
    public override void HideActiveSkillBg()
    {
        Try(PVPActiveSkillBgMgr.Instance, static backdrop => backdrop.Fade());
        Try(mCamera, static camera => camera.GoBack());
    }

    /// <summary>The fight is over in the middle of it: its rays and numbers would stay in the air.</summary>
    static void CutOffTrick()
    {
        PVPActiveSkillBgMgr.Instance.Hide();
        DamageTextMgr.Instance.Clear();
        DamageText.End();
    }

    public override void ResetHalfPauseDamage() => mTotal = default;

    public override void AddHalfPauseDamage(PVPEntity en, int damage)
    {
        if (PVPHalfPauseMgr.IsEntityHalfPausing(en))
            mTotal = (en, mTotal.Damage.With(-(long)damage), mTotal.Healed.With(damage));
    }

    public override void CheckHalfPauseTotalDamage()
    {
        if (mTotal.Caster == null || !PVPController.IsRender)
            return;

        // Some heal themselves by what they do to others: then that is what counts.
        var (sum, type) = mTotal.Damage.Count > 0 ? (mTotal.Damage, eDamageTextType.PVPSkillTotal) : (mTotal.Healed, eDamageTextType.PVPAddHpText);
        if (sum.Count > 1)
            Try((Me: this, Sum: (int)Math.Min(sum.Amount, int.MaxValue), type), static total => total.Me.ShowSum(total.Sum, total.type));
    }

    /// <summary>It takes the place of the numbers it is made of.</summary>
    void ShowSum(int sum, eDamageTextType type)
    {
        if (mTrick != null)
        {
            DamageTextMgr.Instance.End(mTrick);
            Places.Free(mTrick);
        }

        LookAround();
        var look = DamageTextLook.Of(type)!;
        var size = type == eDamageTextType.PVPAddHpText ? SizeOfHealing : 1;
        var area = look.Area(sum) * size;
        var place = Places.Find(HudRoot.See(mMiddleOfTargets + Vector3.UnitY * HeightOfSum), TextPlaces.AllAround, area, out _);
        DamageTextMgr.Instance.ShowDamage(Places.Take(HudRoot.PointAt(place, Foremost()), area, look.Seconds), sum, type, size: size);
    }

    /// <summary>Who stands nearest to the camera. A body that hides the last digit of a sum would make it another one.</summary>
    Vector3 Foremost()
    {
        var foremost = mMiddleOfTargets;
        var datas = PVPController.Instance.DatasInstance;
        foreach (var generals in (ReadOnlySpan<SlotMap<PVPEntity>>)[datas.AttackGenerals, datas.DefenseGenerals])
        {
            foreach (var general in generals)
            {
                if (!general.IsDead && general.BaseData.Position.Z < foremost.Z)
                    foremost = general.BaseData.Position;
            }
        }

        return foremost;
    }
}
