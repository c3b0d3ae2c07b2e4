namespace Brenk;

/// <summary>Shows one entity of the contest; one that is no general, bullet or effect is shown by this itself.</summary>
public class PVPRenderBase : ModelView
{
    bool mIsStill;

    public PVPEntity ComData { get; private set; } = null!;

    /// <summary>While somebody shows off a skill, and until it is light again, it stands out from the dark.</summary>
    public bool IsLit { get; private set; }

    protected virtual ResourceRefType BodyType => ResourceRefType.PVPOther;

    /// <summary>Begins to show an entity.</summary>
    public void Bind(PVPEntity entity)
    {
        ComData = entity;
        var data = entity.BaseData;
        Owner.LocalPosition = data.GetRenderPos();
        OnRenderInit();
        Loader.BodyType = BodyType;
        Loader.AddParts(data.WeaponDict, data.DecorationDict);
        Load(data.Path, Owner.Position);
    }

    /// <summary>Before there is a model.</summary>
    protected virtual void OnRenderInit() { }

    protected override void OnShown()
    {
        ComData.IsFinishRender = true;
        Layer!.InitLayer(ConstLayer.Attacker);
        (IsLit, mIsStill) = (false, false);
        CheckPause();
        OnUpdate();
    }

    /// <summary>One frame that is drawn.</summary>
    public virtual void OnUpdate()
    {
        UpdatePos();
        UpdateRotation();
        Comps.OnFrame();
        ComData.IsModify = false;
    }

    protected virtual void UpdatePos() => Owner.LocalPosition = ComData.BaseData.GetRenderPos();
    protected virtual void UpdateRotation() => Face(Owner, ComData.BaseData.NextTargetPos);

    /// <summary>Looks whether it has to stand still, and whether it is drawn above the darkness behind a skill.</summary>
    public void CheckPause(bool isPause = false)
    {
        var isShow = PVPHalfPauseMgr.IsAnyHalfPausingNow();
        SetLit(isShow ? IsInFocus() : IsLit && PVPActiveSkillBgMgr.Instance.IsDark);
        SetStill(isPause || IsStopped || isShow && !IsLit);
    }

    protected virtual bool IsStopped => PVPController.Instance.IsStopAnimation(ComData);

    /// <summary>It is or belongs to whoever shows off a skill, or is met by that.</summary>
    protected virtual bool IsInFocus() =>
        PVPHalfPauseMgr.IsMasked(ComData.ID) || PVPHalfPauseMgr.IsEntityHalfPausing(ComData.Source) || ComData.IsShouldAddHalfPause;

    void SetLit(bool isLit)
    {
        if (isLit == IsLit)
            return;

        IsLit = isLit;
        Comps.SetLit(isLit);
    }

    void SetStill(bool isStill)
    {
        if (isStill == mIsStill)
            return;

        mIsStill = isStill;
        Comps.SetStill(isStill);
    }

    protected override void ChangeView(SceneObject model)
    {
        base.ChangeView(model);
        Comps.SetStill(mIsStill);
    }
}
