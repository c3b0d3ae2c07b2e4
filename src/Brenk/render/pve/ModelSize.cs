namespace Brenk;

/// <summary>Keeps a model as large as its entity. Growing goes in steps, so that it is seen.</summary>
public sealed class ModelSize(AttributeEntity entity, SceneObject model) : TweenComp
{
    const int Steps = 3;
    const float StepSeconds = 0.7f;
    const float RestSeconds = 0.35f;

    SceneObject mModel = model;

    /// <summary>What it has, or will have soon; 0 for a new model, which has its size at once.</summary>
    float mScale;

    float Wanted => entity is { IsInSheepState: true } && entity.GetComp<ComSheep>() is { SheepScale: > 0 } sheep ? sheep.SheepScale : entity.Scale;

    public override void InitView(SceneObject model)
    {
        (mModel, mScale) = (model, 0);
        OnFrame();
    }

    public override void OnFrame()
    {
        var scale = Wanted;
        if (scale == mScale)
            return;

        Motion = mScale == 0 ? null : Grow(scale);
        if (mScale == 0)
            mModel.LocalScale = new Vector3(scale);
        mScale = scale;
    }

    Sequence Grow(float scale)
    {
        var (from, growing) = (mModel.LocalScale.X, new Sequence());
        for (var i = 1; i <= Steps; i++)
        {
            growing.Append(Tween.Scale(mModel, new Vector3(float.Lerp(from, scale, (float)i / Steps)), StepSeconds));
            if (i < Steps)
                growing.Wait(RestSeconds);
        }

        return growing;
    }
}
