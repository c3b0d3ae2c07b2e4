namespace Motor;

/// <summary>How a clip changes a member of a component, or whether an object is active.</summary>
internal abstract class FieldTrack(string node, string component, string member)
{
    public const string Active = "active";

    public string Node => node;

    /// <summary>Finds what it changes on a player's object; null when there is no such thing.</summary>
    public (object Owner, TemplateMember? Member)? Bind(SceneObject root)
    {
        var owner = node == "" ? root : root.Find(node);
        if (owner == null || component == "")
            return owner == null ? null : (owner, null);

        return owner.Get(component) is { } found && TemplateValues.Member(found.GetType(), member) is { } field ? (found, field) : null;
    }

    public abstract void Apply(float time, object owner, TemplateMember? field);
}

/// <summary>A number, or one of those in a vector or colour, along a curve.</summary>
internal sealed class NumberTrack(string node, string component, string member, int axis, Curve curve) : FieldTrack(node, component, member)
{
    public override void Apply(float time, object owner, TemplateMember? field)
    {
        var value = curve.At(time);
        field!.Set(owner, axis < 0 ? Convert.ChangeType(value, field.Type) : With(field.Get(owner), value));
    }

    object? With(object? whole, float value)
    {
        switch (whole)
        {
            case Vector2 v:
                v[axis] = value;
                return v;
            case Vector3 v:
                v[axis] = value;
                return v;
            case Vector4 v:
                v[axis] = value;
                return v;
            case Color c:
                return axis switch { 0 => c with { R = value }, 1 => c with { G = value }, 2 => c with { B = value }, _ => c with { A = value } };
            default:
                return whole;
        }
    }
}

/// <summary>Values that hold until the next key.</summary>
internal sealed class StepTrack(string node, string component, string member, (float At, object? Value)[] keys) : FieldTrack(node, component, member)
{
    public override void Apply(float time, object owner, TemplateMember? field)
    {
        var key = 0;
        while (key + 1 < keys.Length && keys[key + 1].At <= time)
            key++;
        var value = keys[key].Value;
        if (field == null)
            ((SceneObject)owner).Active = value is true;
        else if (!Equals(field.Get(owner), value))
            field.Set(owner, value);
    }
}
