namespace Brenk;

/// <summary>Marks a place with a plain cube, for whoever looks for a mistake in a scene.</summary>
public static class UtilMesh
{
    const string PlainColor = "Custom/Color";

    public static void AddCube(SceneObject o) => AddCube(o, new Color(1, 0, 0, 1));

    public static void AddCube(SceneObject o, Color c)
    {
        var renderer = o.Add(new MeshRenderer { Mesh = Mesh.Cube });
        if (ShaderMgr.Load(PlainColor) is not { } shader)
            return;

        var look = MaterialMgr.CreateMat(shader);
        look.SetColor("_Color", c);
        renderer.SharedMaterial = look;
    }
}
