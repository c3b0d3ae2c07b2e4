namespace Brenk;

/// <summary>Keeps the children that are seen at fixed places, the first at the first.</summary>
public sealed class CustomUILayout : Behaviour
{
    [TemplateField] public ChildLayoutConfig[] ChildConfigs { get; set; } = [];

    public void UpdateLayout()
    {
        var (children, next) = (Owner.Children, 0);
        for (var i = 0; i < children.Count && next < ChildConfigs.Length; i++)
        {
            if (!children[i].Active)
                continue;

            var (child, place) = (children[i], ChildConfigs[next++]);
            if (child.LocalPosition != place.Pos)
                child.LocalPosition = place.Pos;
            if (Angles.ToRotation(place.Rot) is var rotation && child.LocalRotation != rotation)
                child.LocalRotation = rotation;
        }
    }

    protected override void Update(float seconds) => UpdateLayout();
}

/// <summary>A place for a child, and its angles in degrees.</summary>
public sealed class ChildLayoutConfig
{
    public Vector3 Pos { get; set; }
    public Vector3 Rot { get; set; }
}
