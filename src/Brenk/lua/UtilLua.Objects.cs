namespace Brenk;

// Objects of the scene: where they are, how large, below whom.
public static partial class UtilLua
{
    public static string GetGOFullPath(SceneObject? go) => go.OrNull()?.FullPath ?? "";
    public static Vector3 GetPos(SceneObject? go) => go.OrNull()?.Position ?? Vector3.Zero;
    public static void SetPos(SceneObject go, float x, float y, float z) => go.Position = new Vector3(x, y, z);

    public static void SetLocalPos(SceneObject? go, float x, float y, float z)
    {
        if (go.IsAlive())
            go.LocalPosition = new Vector3(x, y, z);
    }

    public static void SetLocalScale(SceneObject? go, float x, float y, float z)
    {
        if (go.IsAlive())
            go.LocalScale = new Vector3(x, y, z);
    }
}
