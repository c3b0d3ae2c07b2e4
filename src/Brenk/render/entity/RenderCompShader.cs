namespace Brenk;

/// <summary>Lets a colour flash over a model, or keeps it there.</summary>
public sealed class RenderCompShader(SceneObject model)
{
    const string Blend = "_ColorBlend";
    const string Alpha = "_Alpha";

    static readonly ShaderData None = new();

    List<Material>? mMat;
    ShaderData mForceData = None;
    Tween? mFlash;

    List<Material> Mat => mMat ??= [.. model.GetAllInChildren<Renderer>(inactive: false).Select(renderer => renderer.Material)];

    public void SetAlpha(float alpha) => Mat.ForEach(material => material.SetFloat(Alpha, alpha));

    /// <summary>The colour that stays, and that flashes begin and end with.</summary>
    public void ForceSetShader(ShaderData data)
    {
        mForceData = data;
        SetColor(data.ColFrom);
    }

    /// <summary>Flashes as often as its time allows.</summary>
    public void Play()
    {
        var (data, length) = (mForceData, mForceData.PreInterval + mForceData.SurInterval);
        mFlash?.Kill();
        SetColor(data.ColFrom);
        var loops = length > 0 ? Math.Max(1, (int)MathF.Ceiling(data.Duration / length * 0.5f)) : 1;
        mFlash = new Sequence()
            .Append(Fade(data.ColFrom, data.ColTo, data.PreInterval))
            .Append(Fade(data.ColTo, data.ColFrom, data.SurInterval))
            .Loops(loops);
    }

    Tween Fade(Color from, Color to, float seconds)
    {
        var now = from;
        return Tween.Run(() => from, value => SetColor(now = value), to, seconds, model);
    }

    /// <summary>Leaves the model as it was made.</summary>
    public void Clear()
    {
        mFlash?.Kill();
        mFlash = null;
        if (mMat != null)
            ForceSetShader(None);
    }

    void SetColor(Color color)
    {
        foreach (var material in Mat)
            material.SetColor(Blend, color);
    }
}
