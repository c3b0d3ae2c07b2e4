namespace Brenk;

// Which layers the camera draws: what a full screen covers costs nothing.
public sealed partial class ViewMgr
{
    int mMaskCount;

    public bool IsCheckCullingMask { get; private set; } = true;

    /// <summary>Looks again at what is open.</summary>
    public void SetUIShow()
    {
        if (UtilPlatform.IsIOS() || !IsCheckCullingMask)
            return;

        var isPopup = GetOpenMediatorCount(CANVAS_TAG.ROOT_POPUP) > 0;
        MainCamera.Instance.SetCameraEnable(!isPopup);
        Camera2DBack.Mask = isPopup ? Layers.Mask("UI_POPUP", "UI", "UI_GUIDE") : Layers.Mask("UI_MAIN", "UI", "UI_POPUP", "UI_GUIDE");
    }

    /// <summary>False: everything is drawn until the same caller says true.</summary>
    public void SetCullingMask(bool isCheck)
    {
        mMaskCount += isCheck ? -1 : 1;
        if (mMaskCount < 0)
            Logger.LogError("error mask count");

        IsCheckCullingMask = mMaskCount == 0;
        if (!IsCheckCullingMask)
            MainCamera.Instance.SetCameraEnable(true);
        if (!isCheck)
            Camera2DBack.Mask = MaskUI;
    }

    // A name that is no layer counts as the last one.
    public void CullWith(string layerName) => Camera2DBack.Mask |= 1 << Layers.Number(layerName);
    public void CullWithout(string layerName) => Camera2DBack.Mask &= ~(1 << Layers.Number(layerName));

    /// <summary>Either the camera of the guide draws it, or that of the screens.</summary>
    internal void ShowGuideInFront(bool isInFront)
    {
        Camera2DFront.Enabled = isInFront;
        if (isInFront)
            CullWithout("UI_GUIDE");
        else
            CullWith("UI_GUIDE");
    }

    /// <summary>Lets screens be seen in perspective.</summary>
    public void Set2DCamTo3D(bool isTo3D, float fov)
    {
        Camera2DBack.Orthographic = !isTo3D;
        Camera2DBack.Near = isTo3D ? 0.01f : -200;
        if (isTo3D)
            Camera2DBack.FieldOfView = fov;
    }
}
