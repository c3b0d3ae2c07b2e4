namespace Brenk;

public static class BrenkExt
{
    /// <summary>Shows the sprite of that name as soon as it is loaded.</summary>
    public static void SetSprite(Image? img, string name) => SpriteMgr.SetSprite(img, name);

    /// <summary>The same; the image can take the sprite's own size.</summary>
    public static void SetSprite(Image? img, string name, bool isNative) => SpriteMgr.SetSprite(img, name, isNative ? img!.SetNativeSize : null);

    public static void SetSprite(Image? img, string name, Action? callBack, bool isCache = false) => SpriteMgr.SetSprite(img, name, callBack, isCache);

    /// <summary>Turns an object so that the main camera sees it from the front.</summary>
    public static void LookAtCamera(SceneObject obj) => obj.Rotation = MainCamera.Instance.TSCamera.Rotation;

    /// <summary>Calls back once the sprite is on the image.</summary>
    public static void SetSpriteWithAction(Image? img, string name, Action? func) => SpriteMgr.SetSprite(img, name, func);

    /// <summary>Calls the function once the sprite is on the image, and lets it go.</summary>
    public static void SetSpriteWithLuaFunc(Image? img, string name, LuaFunction? call) => SpriteMgr.SetSprite(img, name, call == null ? null : () => call.CallOnce());

    /// <summary>A vector from a script's table; what is missing is 0.</summary>
    public static Vector3 ToVec3(LuaTable vec3) => new(vec3.Get<float>("x"), vec3.Get<float>("y"), vec3.Get<float>("z"));

    public static Vector4 ToVec4(LuaTable vec3) => new(ToVec3(vec3), vec3.Get<float>("w"));
}
