namespace Brenk;

/// <summary>Lets a colour flash over a model, or keeps it there.</summary>
public sealed class RenderCompShader(SceneObject model) : TweenComp
{
    const string Blend = "_ColorBlend";
    const string Alpha = "_Alpha";

    /// <summary>Faces have to be seen through every colour: in a crowd somebody flashes all the time.</summary>
    const float Strength = 0.5f;

    SceneObject mModel = model;
    List<Renderer>? mRender;

    // Their materials may change.
    List<Renderer> Render => mRender ??= mModel.GetAllInChildren<Renderer>(inactive: false);

    public void SetAlpha(float alpha) => Render.ForEach(renderer => renderer.Material.SetFloat(Alpha, alpha));

    /// <summary>The colour that stays, and that flashes begin and end with.</summary>
    public Color Tint
    {
        get;
        set
        {
            field = value;
            if (Motion is not { IsOver: false })
                SetColor(value);
        }
    } = Color.Clear;

    /// <summary>Flashes as often as its time allows.</summary>
    public void Play(ShaderData data)
    {
        var (from, length) = (Tint.A > 0 ? Tint : data.ColFrom, data.PreInterval + data.SurInterval);
        SetColor(from);
        var loops = length > 0 ? Math.Max(1, (int)MathF.Ceiling(data.Duration / length * 0.5f)) : 1;
        Motion = new Sequence()
            .Append(Fade(from, data.ColTo, data.PreInterval))
            .Append(Fade(data.ColTo, from, data.SurInterval))
            .Loops(loops)
            .OnDone(() => SetColor(Tint));
    }

    Tween Fade(Color from, Color to, float seconds) => Tween.Run(() => from, SetColor, to, seconds, mModel);

    /// <summary>The colour that stays goes over to the other model.</summary>
    public override void InitView(SceneObject model)
    {
        var tint = Tint;
        Clear();
        (mModel, mRender) = (model, null);
        if (tint.A > 0)
            Tint = tint;
    }

    /// <summary>Shows the colour of the last buff that has one, for as long as it works.</summary>
    public void Show(Stack<ShaderData> forced) => Tint = forced.TryPeek(out var last) ? last.ColTo : Color.Clear;

    /// <summary>Leaves the model as it was made.</summary>
    public override void Clear()
    {
        Motion = null;
        if (mRender != null)
            Tint = Color.Clear;
    }

    void SetColor(Color color)
    {
        foreach (var renderer in Render)
            renderer.Material.SetColor(Blend, color.WithAlpha(color.A * Strength));
    }
}
