namespace Brenk;

/// <summary>Whoever is hit is pressed flat for a moment and springs back.</summary>
public sealed class Flinch : TweenComp
{
    static readonly Vector3 Flat = new(1.16f, 0.72f, 1.16f), Tall = new(0.95f, 1.08f, 0.95f);
    const float FlatSeconds = 0.03f, SpringSeconds = 0.08f;

    // The node that is pressed flat: neither the battle nor a clip changes its size.
    SceneObject? mLook;

    public Flinch(SceneObject model) => InitView(model);

    public void Play()
    {
        if (!mLook.IsAlive())
            return;

        mLook.LocalScale = Flat;
        Motion = new Sequence().Wait(FlatSeconds)
            .Append(Tween.Scale(mLook, Tall, SpringSeconds))
            .Append(Tween.Scale(mLook, Vector3.One, SpringSeconds));
    }

    public override void InitView(SceneObject model)
    {
        Clear();
        mLook = model.GetInChildren<UnitLook>(inactive: true)?.Owner;
    }

    public override void Clear()
    {
        base.Clear();
        if (mLook.IsAlive())
            mLook.LocalScale = Vector3.One;
    }
}
