namespace Motor;

/// <summary>A tween that a template brings along: Kind is "Move", "Scale", "Turn", "Fade" or "Color".</summary>
public sealed class TweenAnimation : Behaviour
{
    Tween? tween;

    public new string Id { get; set; } = "";
    public string Kind { get; set; } = "";
    public Vector4 To { get; set; }
    public float Seconds { get; set; }
    public float Delay { get; set; }
    public bool AutoPlay { get; set; } = true;

    /// <summary>Its own one, which can be played again and again.</summary>
    public Tween Tween => tween ??= Make();

    public void Restart(bool withDelay = true) => Tween.Restart(withDelay);

    public void Pause() => Tween.Pause();

    protected override void Start()
    {
        var made = Tween;       // also when it waits: the static forms find it by its id
        if (AutoPlay)
            made.Play();
    }

    protected override void OnDestroy() => tween?.Kill();

    Tween Make()
    {
        var made = Begin().Delay(Delay).Named(Id).Keep();
        made.Pause();
        return made;
    }

    Tween Begin()
    {
        var place = new Vector3(To.X, To.Y, To.Z);
        return Kind.ToLowerInvariant() switch
        {
            "move" when Owner.Rect is { } rect => Tween.AnchoredMove(rect, new Vector2(To.X, To.Y), Seconds),
            "move" => Tween.LocalMove(Owner, place, Seconds),
            "scale" => Tween.Scale(Owner, place, Seconds),
            "turn" => Tween.LocalTurn(Owner, place, Seconds),
            "fade" when Owner.Get<CanvasGroup>() is { } group => Tween.Fade(group, To.X, Seconds),
            "fade" when Owner.Get<Graphic>() is { } graphic => Tween.Fade(graphic, To.X, Seconds),
            "color" when Owner.Get<Graphic>() is { } graphic => Tween.Run(() => graphic.Color, value => graphic.Color = value, new Color(To.X, To.Y, To.Z, To.W), Seconds, graphic),
            _ => throw new InvalidOperationException($"'{Owner.FullPath}' can't play a tween of the kind \"{Kind}\"."),
        };
    }
}
