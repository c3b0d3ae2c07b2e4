namespace Brenk;

public static class BrenkExt
{
    /// <summary>A vector from a script's table; what is missing is 0.</summary>
    public static Vector3 ToVec3(LuaTable vec3) => new(vec3.Get<float>("x"), vec3.Get<float>("y"), vec3.Get<float>("z"));

    public static Vector4 ToVec4(LuaTable vec3) => new(ToVec3(vec3), vec3.Get<float>("w"));
}
