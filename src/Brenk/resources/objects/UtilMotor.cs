namespace Brenk;

public static class UtilMotor
{
    /// <summary>A copy below an object, at a place in the world.</summary>
    public static SceneObject CloneWithInitPosAndParent(SceneObject template, SceneObject root, Vector3 pos, string? name)
    {
        var clone = UtilGameObject.Clone(template, name, root);
        clone.Position = pos;
        return clone;
    }
}
