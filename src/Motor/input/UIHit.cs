/*
 * The default value, whose Object is null, stands for no hit.
 */
namespace Motor;

public readonly record struct UIHit(SceneObject? Object, Vector3 Point, Camera? Camera);
