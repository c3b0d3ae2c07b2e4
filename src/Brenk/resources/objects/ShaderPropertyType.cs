/*
 * Selects which kind of value CommonHelper.CopyMaterialProperty copies between two materials.
 */
namespace Brenk;

public enum ShaderPropertyType
{
    Texture,
    Color,
    Vector,
    Float,
}
