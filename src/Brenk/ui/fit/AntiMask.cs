namespace Brenk;

/// <summary>Cuts a hole into a covering image, where another part of the screen is.</summary>
public sealed class AntiMask : UIBehaviourForUpdate
{
    [TemplateField] public UIRect? rectTransform { get; set; }
    [TemplateField] public Image? img { get; set; }

    /// <summary>What is seen through the hole.</summary>
    [TemplateField] public UIRect? targetRectTransform { get; set; }

    public void SetData()
    {
        if (rectTransform == null || img == null || targetRectTransform == null)
            return;

        var (size, target) = (new Vector2(rectTransform.Width, rectTransform.Height), targetRectTransform);
        var place = target.Owner.LocalPosition;
        img.Material.SetVector("Offset", new Vector4(target.Width / size.X, target.Height / size.Y, place.X / size.X, place.Y / size.Y));
    }

    protected override void OnFrame()
    {
        if (targetRectTransform.IsAlive())
            SetData();
    }
}
