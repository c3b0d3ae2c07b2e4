/*
 * Makes a new material on each call, from another material or a shader.
 */
namespace Brenk;

public static class MaterialMgr
{
    public static Material CreateMat(Material material) => new(material);
    public static Material CreateMat(Shader shader) => new(shader);
}
