namespace Brenk;

/// <summary>A wanderer who has lost his temper can be told by his look.</summary>
public sealed class AngryLook(AttributeWanderer wanderer, SceneObject model) : RenderComp
{
    readonly StateChangeConfig? mLook = model.GetInChildren<StateChangeConfig>(inactive: true);

    public override void OnFrame()
    {
        if (wanderer.IsChanged)
            mLook?.Change();
    }

    public override void Clear() => mLook.OrNull()?.ChangeBack();
}
