namespace Brenk;

/// <summary>Puts another template below its own object.</summary>
public sealed class PrefabInPrefab : Behaviour
{
    [TemplateField] public SceneObject? Target { get; set; }

    protected override void OnCreate()
    {
        if (Target != null)
            UtilGameObject.AddPrefabChildTo(Owner, Target, "target");
    }
}
