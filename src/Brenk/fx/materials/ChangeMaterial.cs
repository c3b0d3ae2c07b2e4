namespace Brenk;

/// <summary>Shows one material after another on the mesh beside it, again and again.</summary>
public sealed class ChangeMaterial : Behaviour
{
    float mCurrentTime;
    MeshRenderer mRender = null!;

    [TemplateField] public Material[] Materials { get; set; } = [];

    /// <summary>Seconds for each.</summary>
    [TemplateField] public float FrameIntervalTime { get; set; } = 1;

    /// <summary>What a <see cref="ChangeMaterialQueue"/> calls it.</summary>
    [TemplateField] public string name { get; set; } = "";

    protected override void OnCreate() => mRender = Owner.Get<MeshRenderer>()!;
    protected override void OnEnable() => mCurrentTime = Clock.Game;

    protected override void Update(float seconds)
    {
        if (Materials.Length > 0)
            mRender.SharedMaterial = Materials[(int)((Clock.Game - mCurrentTime) / FrameIntervalTime) % Materials.Length];
    }
}
