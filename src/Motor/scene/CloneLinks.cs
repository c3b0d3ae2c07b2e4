namespace Motor;

/// <summary>Leads from a place in an original's tree to the same place in its clone. What lies elsewhere stays as it is.</summary>
internal readonly struct CloneLinks(SceneObject original, SceneObject clone)
{
    public SceneObject Follow(SceneObject target) => Find(target) ?? target;

    /// <summary>Null for a component that the clone could not get.</summary>
    public Component? Follow(Component target)
    {
        if (Find(target.Owner) is not { } owner)
            return target;

        var type = target.GetType();
        var before = 0;
        foreach (var component in target.Owner.Components)
        {
            if (component == target)
                break;
            if (component.GetType() == type)
                before++;
        }

        foreach (var component in owner.Components)
            if (component.GetType() == type && before-- == 0)
                return component;
        return null;
    }

    // Links are few, so walking up and down the tree costs less than a table of all objects.
    SceneObject? Find(SceneObject target)
    {
        if (target == original)
            return clone;
        if (target.IsDestroyed || target.Parent is not { } parent || Find(parent) is not { } above)
            return null;

        return above.Children[target.SiblingIndex];
    }
}
