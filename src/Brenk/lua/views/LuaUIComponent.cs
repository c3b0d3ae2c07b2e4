namespace Brenk;

/// <summary>A part of a screen with a script of its own, a cell of a list for example.</summary>
public sealed class LuaUIComponent : LuaComponent
{
    ComViewLoader? mLoader;
    bool mIsBuild;

    /// <summary>Told when it is destroyed.</summary>
    internal Action? Gone { get; set; }

    // Whether its script is entered, and whether it shall be whenever its screen is shown.
    bool mCodeActiveState, mViewActiveState;

    /// <summary>Its screen is shown or hidden.</summary>
    public void SetVisibleByCheckState(bool visible)
    {
        if (mViewActiveState && visible)
            Enter();
        else if (mViewActiveState)
            Exit();
        ShowSubViews(visible);
    }

    /// <summary>Shows or hides it by its script alone.</summary>
    public override void SetVisible(bool active)
    {
        if (active)
            OnEnter();
        else
            OnExit();
        ShowSubViews(active);
    }

    void ShowSubViews(bool visible)
    {
        if (visible || GameSettings.IsMoveUIAndUnVisible)
            mLoader?.SetUIComponentVisible(visible);
    }

    public override void BuildUI()
    {
        mLoader = new ComViewLoader(Owner, LuaModule);
        LuaModule?.Set("loader", mLoader);
        base.BuildUI();
        mIsBuild = true;
    }

    public override void OnEnter()
    {
        Enter();
        mViewActiveState = mIsBuild;
    }

    public override void OnExit()
    {
        Exit();
        mViewActiveState = false;
    }

    void Enter()
    {
        if (!mIsBuild || mCodeActiveState)
            return;

        mCodeActiveState = true;
        base.OnEnter();
    }

    void Exit()
    {
        if (!mCodeActiveState)
            return;

        mCodeActiveState = false;
        base.OnExit();
    }

    public override void OnBeginExit()
    {
        base.OnBeginExit();
        mLoader?.OnBeginExitUIComps();
    }

    protected override void DestroyMono()
    {
        base.DestroyMono();
        mLoader?.Dispose();
    }

    // Also when it was never switched on.
    protected override void Removed() => Gone?.Invoke();
}
