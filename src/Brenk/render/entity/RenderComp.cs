namespace Brenk;

/// <summary>
/// One thing that a view does: its clips, its shadow, its bar. Each is given what it follows, so that the views of both
/// battles are made of them.
/// </summary>
public abstract class RenderComp
{
    bool mIsLit;

    /// <summary>Another model is shown from now on.</summary>
    public virtual void InitView(SceneObject model) { }

    /// <summary>Something about the entity has changed.</summary>
    public virtual void OnFrame() { }

    /// <summary>The battle stands still, or goes on.</summary>
    public virtual void SetStill(bool isStill) { }

    /// <summary>The entity stands out from the darkness behind a skill, or no longer. What lies outside its model goes with it.</summary>
    public virtual void SetLit(bool isLit) => mIsLit = isLit;

    /// <summary>Draws something outside the model where the entity is drawn; it may have been loaded meanwhile.</summary>
    protected void Light(SceneObject? thing) => thing?.SetLayers(mIsLit ? ConstLayer.FxLayer : ConstLayer.Default);

    /// <summary>The view goes, and nothing of this stays.</summary>
    public virtual void Clear() { }
}
