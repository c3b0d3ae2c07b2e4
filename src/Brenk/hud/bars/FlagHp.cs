/*
 * Writes the lives left into a label's slider and text, and holds the root that these labels
 * share.
 */
namespace Brenk;

/// <summary>The lives that are left, over what the guests are after.</summary>
public sealed class FlagHp : SBehaviour
{
    static SceneObject? mHpRoot;

    public static SceneObject Root => mHpRoot.OrNull() ?? (mHpRoot = HudRoot.Make("flagText", ConstLayer.Attacker, 1000));

    public void Show(int value, int max)
    {
        // The cast keeps the fraction: 3 of 10 gives 0.3, not 0.
        if (Owner.Get<Slider>() is { } slider)
            slider.Value = (float)value / max;
        if (UtilGameObject.GetChild<Label>(Owner, "value") is { } label)
            label.Text = $"{value}/{max}";
    }

    protected override void InitMono() { }
    protected override void DestroyMono() { }
}
