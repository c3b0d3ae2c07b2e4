namespace Brenk;

// Screens and what lies on them.
public static partial class UtilLua
{
    /// <summary>The scripts have something to show, so the loading panel may go.</summary>
    public static void HideNativeView() => NativePanel.Instance?.Hide();

    /// <summary>Makes a table the mind of an object. Null when that failed.</summary>
    public static LuaComponent? AddComponent(SceneObject go, LuaTable table, Type type)
    {
        try
        {
            LuaComponent.AddTable(go, table);
            table.Set("gameObject", go);
            table.Set("transform", go);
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
    public static Vector2 GetScreenSize() => ViewMgr.Instance.ScreenSize;
}
