namespace Brenk;

// The game's managers, and layers of touches.
public static partial class UtilLua
{
    public static AudioMgr GetAudioMgr() => AudioMgr.Instance;
    public static MainCamera GetMainCam() => MainCamera.Instance;
    public static UICamera GetUICam() => UICamera.Instance;
    public static Cache GetCache() => Cache.Instance;
    public static TouchMgr GetTouchMgr() => TouchMgr.Instance;
    public static ComPlatform GetPlatform() => ComPlatform.Instance;

    /// <summary>Opens a screen.</summary>
    public static void OpenFacade(string name, bool IsNotify, params object?[] param) => Facade.Open(name, IsNotify, param);

    public static void CloseFacade(string name) => Facade.Close(name);

    /// <summary>A layer that a script's table listens to. It is asked only after it was added.</summary>
    public static TouchLayerLua CreateTouchLayer(int key, LuaTable module) => new(key, module);

    public static void AddTouchLayer(TouchLayerLua layer) => TouchMgr.Instance.AddLayer(layer.Layer);
    public static void RemoveTouchLayer(TouchLayerLua layer) => TouchMgr.Instance.RemoveLayer(layer.Layer);
}
