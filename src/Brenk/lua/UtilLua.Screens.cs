namespace Brenk;

// Screens and what lies on them.
public static partial class UtilLua
{
    /// <summary>The scripts have something to show, so the loading panel may go. False as long as it stays.</summary>
    public static bool HideNativeView()
    {
        NativePanel.Instance?.Hide();
        return NativePanel.Instance == null;
    }

    /// <summary>Makes a table the mind of an object. Null when that failed.</summary>
    public static LuaComponent? AddComponent(SceneObject go, LuaTable table, Type type) => Bind(go, table, type, $"{type}");

    static LuaComponent? Bind(SceneObject go, LuaTable table, Type? type, string typeName)
    {
        try
        {
            ArgumentNullException.ThrowIfNull(go);
            ArgumentNullException.ThrowIfNull(table);
            table.Set("gameObject", go);
            table.Set("transform", go);
            if (!typeof(LuaComponent).IsAssignableFrom(type))
                throw new ArgumentException($"{typeName} is no component with a script.");

            LuaComponent.AddTable(go, table);
            var component = go.Add((LuaComponent)Activator.CreateInstance(type)!);
            component.InitLuaModule();
            table.Set("_component", component);
            go.Active = true;
            return component;
        }
        catch (Exception e)
        {
            UtilReport.ReportError(e);
            return null;
        }
    }

    public static LuaTable AddComponent(SceneObject go, LuaTable table, string typeName)
    {
        Bind(go, table, typeof(UtilLua).Assembly.GetType($"{nameof(Brenk)}.{typeName}") ?? Type.GetType(typeName), typeName);
        return table;
    }

    public static LuaTable AddLuaComponent(SceneObject go, LuaTable table) => With<LuaComponent>(go, table);
    public static LuaTable AddUIComponent(SceneObject go, LuaTable table) => With<LuaUIComponent>(go, table);

    /// <summary>For things in the world that are pressed.</summary>
    public static LuaTable AddSceneComponent(SceneObject go, LuaTable table) => With<CubeLuaComponent>(go, table);

    static LuaTable With<T>(SceneObject go, LuaTable table) where T : LuaComponent
    {
        AddComponent(go, table, typeof(T));
        return table;
    }

    /// <summary>Builds a screen, still hidden. Null when that failed.</summary>
    public static LuaPanel? AddLuaView(string prefabPath, LuaTable table, GameMediator mediator)
    {
        try
        {
            return ViewMgr.Instance.AddLuaView(prefabPath, table, mediator);
        }
        catch (Exception e)
        {
            Logger.LogError($"{e}");
            NativePanel.Instance?.ShowFailure(e);
            return null;
        }
    }

    public static void Open(LuaPanel panel, GameMediator mediator) => ViewMgr.Instance.Open(panel, mediator);

    public static void Close(LuaPanel? panel, GameMediator? mediator)
    {
        try
        {
            ViewMgr.Instance.Close(panel, mediator);
        }
        catch (Exception e)
        {
            Logger.LogError($"lua close {e}");
        }
    }

    public static bool TryFindPanel(string key) => LuaPanel.TryFindPanel(key);
    public static int GetOpenViewCountByCanvasTag(CANVAS_TAG layer) => ViewMgr.Instance.GetOpenViewCount(layer);

    /// <summary>Whom an object tells once when it has done what it does.</summary>
    public static void SetLuaCallBack(SceneObject? go, LuaFunction function)
    {
        if (go.OrNull()?.Get<LuaCallBackMono>() is { } holder)
            holder.SetCallBack(function);
        else
            function.Dispose();
    }

    /// <summary>Shows an object above all popups. The function is not needed any more.</summary>
    public static void PlayEyeAnimation(SceneObject go, LuaFunction function)
    {
        function.Dispose();
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_POPUP, go);
        go.LocalScale = Vector3.One;
        SetRectSize(go, 0, 0);
        SetRectLocalPos(go, 0, 0, 0);
        go.Active = true;
    }

    /// <summary>Puts an object on a layer as soon as it is loaded. Its number takes it away again.</summary>
    public static ulong AddPrefabByPath(string path, CANVAS_TAG layer) => ViewMgr.Instance.AddPrefabByPath(path, layer);

    public static void DestroyPrefabByAudoID(ulong id) => ViewMgr.Instance.DestroyPrefabByAudoID(id);

    /// <summary>Puts an object on the canvas that lies in the world.</summary>
    public static UIRect? AddTo3D(SceneObject go) => ViewMgr.Instance.AddTo3D(go);

    public static void Set2DCamTo3D(bool isTo3D, float fov) => ViewMgr.Instance.Set2DCamTo3D(isTo3D, fov);
    public static void CullWithout(string layerName) => ViewMgr.Instance.CullWithout(layerName);
    public static void CullWith(string layerName) => ViewMgr.Instance.CullWith(layerName);

    /// <summary>False: also what full screens cover is drawn, until somebody says true.</summary>
    public static void SetCullingMask(bool check) => ViewMgr.Instance.SetCullingMask(check);

    /// <summary>Switches an effect of the camera that draws the screens.</summary>
    public static void SetComEnableOnCameraByName(string name, bool enable) => ViewMgr.Instance.GetCam2D().Owner.Get(name)?.Enabled = enable;

    public static void SetUICameraShake(float level, float time, float fps) => UICamera.Instance.Shake2DCamera(level, time, fps);

    /// <summary>Kept for scripts: every camera may draw into a texture.</summary>
    public static void SetRenderTextureCamera(bool isShow) { }
}
