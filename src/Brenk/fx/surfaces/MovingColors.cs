namespace Brenk;

// Values of materials that change by themselves.

/// <summary>Breathes between two colours, each time as long as one of its times, by chance.</summary>
public sealed class ShaderColorAnimation : Behaviour
{
    Material? mMat;
    float mCurrentTime;
    int mCurrentIndex;
    bool mIsLeft;

    [TemplateField] public new Color Start { get; set; }
    [TemplateField] public Color End { get; set; }

    /// <summary>Seconds from one colour to the other.</summary>
    [TemplateField] public float[] Times { get; set; } = [];
    [TemplateField] public string name { get; set; } = "_TintColor";

    public Color Current { get; private set; }

    protected override void OnCreate() => mMat = Owner.Get<Renderer>()?.Material;
    protected override void OnEnable() => Reset();

    public void Reset()
    {
        (mCurrentTime, mIsLeft) = (0, true);
        mCurrentIndex = Rng.Shared.Int(0, Times.Length);
    }

    protected override void Update(float seconds)
    {
        if (mMat == null || Times.Length == 0)
            return;

        mCurrentTime += seconds;
        if (mCurrentTime >= Times[mCurrentIndex])
        {
            if (mIsLeft)
                (mCurrentTime, mIsLeft) = (0, false);
            else
                Reset();
        }

        var (from, to) = mIsLeft ? (Start, End) : (End, Start);
        Current = Color.Lerp(from, to, mCurrentTime / Times[mCurrentIndex]);
        mMat.SetColor(name, Current);
    }
}

/// <summary>Keeps one number of a material at a value that clips can move.</summary>
public sealed class ShaderRange : Behaviour
{
    Material? mMat;

    [TemplateField] public string name { get; set; } = "_TintColor";
    [TemplateField] public float Range { get; set; } = 10;

    protected override void OnCreate() => mMat = Owner.Get<Renderer>()?.Material;
    protected override void Update(float seconds) => mMat?.SetFloat(name, Range);
}

/// <summary>Moves the hole in the mask of a picture.</summary>
public sealed class OffsetMaskShaderAnimation : Behaviour
{
    Material? mMat;

    [TemplateField] public float Size { get; set; } = 1;
    [TemplateField] public Vector4 Offset { get; set; }

    protected override void Start() => mMat = Owner.Get<Graphic>()?.Material;

    protected override void Update(float seconds)
    {
        mMat?.SetVector("_Offset", Offset);
        mMat?.SetFloat("_Size", Size);
    }
}
