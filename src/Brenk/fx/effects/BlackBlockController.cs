namespace Brenk;

/// <summary>Darkens the scene behind a trick. What is drawn on the layer of effects stands out against it.</summary>
public sealed class BlackBlockController : SBehaviourForUpdate
{
    const float Size = 200;
    const float Dark = 0.55f;
    const float DarkPVP = 235 / 255f;

    /// <summary>How many frames longer than asked for the darkness is seen. Whoever is lit until then is never black himself.</summary>
    public const int MoreFrames = 2;

    /// <summary>In its last pictures it gets lighter.</summary>
    const int FadingFrames = 4;

    static readonly Vector3 Below = new(0, -5, 0);

    static BlackBlockController? mInstance;
    static int mHideFrame = -1;

    MeshRenderer mRenderer = null!;
    Material mMat = null!;
    Color mColor;

    public static BlackBlockController Instance => mInstance.OrNull() ?? (mInstance = Make());

    /// <summary>Frames that it stays.</summary>
    public static int HideFrames => mHideFrame;

    static BlackBlockController Make()
    {
        var block = new SceneObject("BlackBlock") { Layer = ConstLayer.FxLayer, Position = Below, LocalScale = new Vector3(Size), LocalEuler = new Vector3(90, 0, 0) };
        var renderer = block.Add(new MeshRenderer { Mesh = Mesh.Quad });
        if (ShaderMgr.Load("Unlit/Cumstom-SimpleAlpha") is { } shader)
            renderer.SharedMaterial = MaterialMgr.CreateMat(shader);
        var controller = block.Add<BlackBlockController>();
        (controller.mRenderer, controller.mMat) = (renderer, renderer.Material);
        controller.mMat.Queue = 0;
        return controller;
    }

    /// <summary>Without the effect nothing gets dark, but the frames count all the same.</summary>
    public static void Show(Vector3 pos, int maskFrames, bool showFx, bool PVPMode)
    {
        var (controller, block) = (Instance, Instance.Owner);
        controller.SetColor(Color.Black.WithAlpha(PVPMode ? DarkPVP : Dark), 1);
        controller.mRenderer.Enabled = showFx;
        block.Active = true;
        if (showFx)
        {
            block.Euler = new Vector3(PVPMode ? 87 : 90, 0, 0);
            block.Position = pos;
        }

        mHideFrame = Math.Max(mHideFrame, maskFrames);
    }

    public static void Hide()
    {
        if (!mInstance.IsAlive())
            return;

        mInstance.Owner.Active = false;
        mHideFrame = 0;
        PVESkillDescView.Instance.Hide();
    }

    protected override void InitMono() { }
    protected override void DestroyMono() { }

    protected override void OnFrame()
    {
        if (mHideFrame < 0)
            Hide();
        mHideFrame--;
        if (mHideFrame + MoreFrames <= FadingFrames)
            SetColor(mColor, (mHideFrame + MoreFrames) / (FadingFrames + 1f));
    }

    void SetColor(Color color, float share)
    {
        mColor = color;
        mMat.SetColor("_TintColor", color.WithAlpha(color.A * MathF.Max(0, share)));
    }
}
