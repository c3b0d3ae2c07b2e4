namespace Brenk;

/// <summary>Lets whoever draws a model try one of its clips with a button on the screen.</summary>
public sealed class ArtAnimation : SBehaviour
{
    static readonly Rect Place = new(100, 100, 200, 80);

    /// <summary>The clip.</summary>
    [TemplateField] public new string Name { get; set; } = "";

    protected override void InitMono() { }
    protected override void DestroyMono() { }

    protected override void DrawOverlay(Overlay overlay)
    {
        if (!overlay.Button(Place, "播发动画"))
            return;

        foreach (var player in Owner.GetAllInChildren<ClipPlayer>(inactive: true))
            player.Play(Name);
    }
}
