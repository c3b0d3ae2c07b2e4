namespace Motor;

// Clones are made whole before they enter the scene, so that their callbacks find everything in place.
public sealed partial class SceneObject
{
    SceneObject(SceneObject original, SceneObject? parent, bool isTemplateRoot, List<(Component From, Component To)> pairs)
    {
        Name = original.Name;
        this.parent = parent;
        this.isTemplateRoot = isTemplateRoot;
        (active, layer) = (original.active, original.layer);
        (localPosition, localRotation, localScale, localEuler) = (original.localPosition, original.localRotation, original.localScale, original.localEuler);

        // The rectangle first, because others add one when there is none.
        if (original.Rect != null)
            CopyComponent(original.Rect, pairs);
        foreach (var component in original.components)
            if (component is not UIRect)
                CopyComponent(component, pairs);
        foreach (var child in original.children)
            children.Add(new SceneObject(child, this, false, pairs));
    }

    /// <summary>A copy under a parent, with the original's name and local values.</summary>
    public SceneObject Clone(SceneObject? parent = null)
    {
        var clone = Copy(parent);
        clone.Enter();
        return clone;
    }

    /// <summary>A copy at a place in the world.</summary>
    public SceneObject Clone(Vector3 position, Quaternion rotation, SceneObject? parent = null)
    {
        var clone = Copy(parent);
        clone.Position = position;
        clone.Rotation = rotation;
        clone.Enter();
        return clone;
    }

    /// <summary>A template that begins as a copy of this one.</summary>
    internal SceneObject CloneAsTemplate() => Copy(null, isTemplateRoot: true);

    /// <summary>Copies it below a template that is being made.</summary>
    internal SceneObject CloneInto(SceneObject template)
    {
        var clone = Copy(template);
        template.children.Add(clone);
        return clone;
    }

    /// <summary>Puts copies of all its children at the top of the scene. They are listed before their first callback runs.</summary>
    internal void CloneChildrenToTop(List<SceneObject> list)
    {
        var tops = Copy(null, isTemplateRoot: true).children;
        list.AddRange(tops);
        foreach (var top in tops)
        {
            top.parent = null;
            Scenes.Top.Add(top);
        }

        var all = Scratch<Component>.Rent();
        foreach (var top in tops)
            top.MarkActive(true, all);
        Wake(all);
        Scratch<Component>.Return(all);
        foreach (var top in tops)
            top.TreeChanged();
    }

    SceneObject Copy(SceneObject? parent, bool isTemplateRoot = false)
    {
        parent?.MustLive("a clone below it");
        var pairs = Scratch<(Component From, Component To)>.Rent();
        var clone = new SceneObject(this, parent, isTemplateRoot, pairs);
        var links = new CloneLinks(this, clone);
        foreach (var (from, to) in pairs)
        {
            foreach (var member in TemplateMembers.Of(from.GetType()).Linked)
                member.Copy(from, to, links);
            to.Cloned(from);
        }

        Scratch<(Component From, Component To)>.Return(pairs);
        return clone;
    }

    void CopyComponent(Component original, List<(Component From, Component To)> pairs)
    {
        if (ComponentTypes.Make(original.GetType()) is not { } copy)
        {
            Log.Warn($"A clone of '{original.Owner.FullPath}' lacks its {original.GetType().Name}, which has no empty constructor.");
            return;
        }

        foreach (var member in TemplateMembers.Of(original.GetType()).Plain)
            member.Copy(original, copy, default);
        Attach(copy);
        pairs.Add((original, copy));
    }

    void Enter()
    {
        Siblings.Add(this);
        Switch();
        TreeChanged();
    }
}
