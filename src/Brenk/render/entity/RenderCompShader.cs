namespace Brenk;

/// <summary>Lets a colour flash over a model, or keeps it there.</summary>
/// <param name="rest">Seconds from one flash to the next: faces have to be seen, also of those who are hit all the time.</param>
public sealed class RenderCompShader(SceneObject model, float rest = 0) : TweenComp
{
    const string Blend = "_ColorBlend";
    const string Opacity = "_Alpha";

    /// <summary>Faces have to be seen through a colour that stays.</summary>
    const float TintStrength = 0.5f;

    SceneObject mModel = model;
    float mRestsUntil;
    List<Renderer>? mRender;

    // Their materials may change. Also of what is hidden just now: it may be seen again before the colour goes.
    List<Renderer> Render => mRender ??= mModel.GetAllInChildren<Renderer>(inactive: true);

    /// <summary>How much of the model is seen.</summary>
    public float Alpha
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            foreach (var renderer in Render)
                renderer.Material.SetFloat(Opacity, value);
        }
    } = 1;

    /// <summary>The colour that stays, and that flashes begin and end with.</summary>
    public Color Tint
    {
        get;
        set
        {
            field = value;
            if (!IsFlashing)
                SetColor(SeenTint);
        }
    } = Color.Clear;

    Color SeenTint => Tint.WithAlpha(Tint.A * TintStrength);
    bool IsFlashing => Motion is { IsOver: false };

    /// <summary>Flashes as often as its time allows. False: the last flash is not over, or rests.</summary>
    public bool Play(ShaderData data)
    {
        if (IsFlashing || Clock.Game < mRestsUntil)
            return false;

        var (from, length) = (Tint.A > 0 ? SeenTint : data.ColFrom, data.PreInterval + data.SurInterval);
        SetColor(from);
        var loops = length > 0 ? Math.Max(1, (int)MathF.Ceiling(data.Duration / length * 0.5f)) : 1;
        Motion = new Sequence()
            .Append(Fade(from, data.ColTo, data.PreInterval))
            .Append(Fade(data.ColTo, from, data.SurInterval))
            .Loops(loops)
            .OnDone(() => SetColor(SeenTint));
        mRestsUntil = Clock.Game + loops * length + rest;
        return true;
    }

    /// <summary>A flash fades all the same. Whoever has just been hit would be white as long as the battle stands still.</summary>
    public override void SetStill(bool isStill) { }

    Tween Fade(Color from, Color to, float seconds) => Tween.Run(() => from, SetColor, to, seconds, mModel).Ease(Easing.Linear);

    /// <summary>The colour that stays goes over to the other model, and how much is seen.</summary>
    public override void InitView(SceneObject model)
    {
        var (tint, alpha) = (Tint, Alpha);
        Clear();
        (mModel, mRender) = (model, null);
        if (tint.A > 0)
            Tint = tint;
        Alpha = alpha;
    }

    /// <summary>Shows the colour of the last buff that has one, for as long as it works.</summary>
    public void Show(List<ShaderData> forced) => Tint = forced.LastOrDefault()?.ColTo ?? Color.Clear;

    /// <summary>Leaves the model as it was made.</summary>
    public override void Clear()
    {
        Motion = null;
        mRestsUntil = 0;
        if (mRender != null)
            (Tint, Alpha) = (Color.Clear, 1);
    }

    void SetColor(Color color)
    {
        foreach (var renderer in Render)
            renderer.Material.SetColor(Blend, color);
    }
}
