namespace Brenk;

// What happens in a cut scene when its clip switches an object on.

/// <summary>An effect appears.</summary>
public sealed class CutSceneCreateFx : Behaviour
{
    [TemplateField] public SceneObject? Prefab { get; set; }

    /// <summary>Its own place when left out.</summary>
    [TemplateField] public SceneObject? Parent { get; set; }

    protected override void OnEnable()
    {
        var parent = Parent ?? Owner;
        Prefab?.Clone(parent.Position, parent.Rotation, parent);
    }
}

/// <summary>The scripts show a line for some seconds.</summary>
public sealed class CutSceneLineTip : Behaviour
{
    [TemplateField] public string Tip { get; set; } = "";
    [TemplateField] public float ShowTime { get; set; }

    protected override void OnEnable() => Facade.DispatchLuaCtrl(ConstCtrl.ShowLineTip, Tip, ShowTime);
}
