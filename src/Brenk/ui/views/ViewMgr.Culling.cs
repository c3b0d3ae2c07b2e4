namespace Brenk;

// Which layers the camera draws: what a full screen covers costs nothing.
public sealed partial class ViewMgr
{
    public bool IsCheckCullingMask { get; private set; } = true;

    public void SetUIShow() => throw new NotImplementedException();
    public void SetCullingMask(bool isCheck) => throw new NotImplementedException();
    public void CullWith(string layerName) => throw new NotImplementedException();
    public void CullWithout(string layerName) => throw new NotImplementedException();
    public void Set2DCamTo3D(bool isTo3D, float fov) => throw new NotImplementedException();
}
