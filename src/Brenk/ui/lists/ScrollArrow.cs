namespace Brenk;

/// <summary>Fades the arrows of a scroll view as its end comes near.</summary>
public sealed class ScrollArrow : Behaviour
{
    const float Near = 0.3f;

    readonly List<Image> mImages = [];

    [TemplateField] public Image? Arrow_Vetical { get; set; }
    [TemplateField] public Image? Arrow_Horizontal { get; set; }

    protected override void OnCreate() => Owner.Get<ScrollRectEx>()?.onValueChanged.Add(Show);
    protected override void OnDestroy() => Owner.Get<ScrollRectEx>()?.onValueChanged.Remove(Show);

    void Show(Vector2 position)
    {
        Show(Arrow_Vetical, position.Y);
        Show(Arrow_Horizontal, position.X);
    }

    // What lies below the arrow takes its colour, too.
    void Show(Image? arrow, float rest)
    {
        if (!arrow.IsAlive())
            return;

        var color = arrow.Color.WithAlpha(rest <= Near ? rest : 1);
        foreach (var image in arrow.Owner.GetAllInChildren(inactive: false, mImages))
            image.Color = color;
        arrow.Color = color;
    }
}
