namespace Brenk;

// Models, pools and scenes.
public static partial class UtilLua
{
    /// <summary>Calls back once, with an object made from the template at that path.</summary>
    public static void LoadGo(string path, LuaFunction function) =>
        ModelPoolMgr.Instance.Load(path, ResourceRefType.Lua, (go, _) =>
        {
            using (function)
                function.Call(go);
        });

    /// <summary>Loads all shaders; before that no model has a look.</summary>
    public static void LoadShader() => ShaderMgr.LoadShader();
}
