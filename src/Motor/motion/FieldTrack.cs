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
    // Each kind by itself, because a general value would be a new object in every frame.
    public override void Apply(float time, object owner, TemplateMember? field)
    {
        var value = curve.At(time);
        switch (field)
        {
            case TemplateMember<float> number:
                number.Write(owner, value);
                break;
            case TemplateMember<int> number:
                number.Write(owner, Numbers.Round(value));
                break;
            case TemplateMember<Vector2> vector:
                var two = vector.Read(owner);
                two[axis] = value;
                vector.Write(owner, two);
                break;
            case TemplateMember<Vector3> vector:
                var three = vector.Read(owner);
                three[axis] = value;
                vector.Write(owner, three);
                break;
            case TemplateMember<Vector4> vector:
                var four = vector.Read(owner);
                four[axis] = value;
                vector.Write(owner, four);
                break;
            case TemplateMember<Color> color:
                color.Write(owner, With(color.Read(owner), value));
                break;
        }
    }

    Color With(Color c, float value) =>
        axis switch { 0 => c with { R = value }, 1 => c with { G = value }, 2 => c with { B = value }, _ => c with { A = value } };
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
        else if (field.Type.IsValueType || !ReferenceEquals(field.Get(owner), value))
            field.Set(owner, value);
    }
}
