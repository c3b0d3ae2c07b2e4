/*
 * Moves, steps or flows textures by rewriting their shown part or their tiling from Update. The
 * behaviours share no state; each finds its image or material in OnCreate or Start and works on it
 * from then on. They differ in their clock: the seconds passed, the game clock times fps, or one
 * fixed step a call. FlowLight moves nothing by itself and only hands on values that have changed.
 */
namespace Brenk;

// Textures that move over what wears them.

/// <summary>Moves the part of a texture that a raw image shows.</summary>
public sealed class RawImageUVAnimation : Behaviour
{
    [TemplateField] public RawImage? rawImg { get; set; }

    /// <summary>Widths and heights a second.</summary>
    [TemplateField] public Vector2 xySpeed { get; set; } = Vector2.UnitX;

    /// <summary>Past one of them it jumps to the other.</summary>
    [TemplateField] public Vector2 xyMin { get; set; } = -Vector2.One;
    [TemplateField] public Vector2 xyMax { get; set; } = Vector2.One;

    protected override void OnCreate() => rawImg ??= Owner.Get<RawImage>();

    protected override void Update(float seconds)
    {
        if (!rawImg.IsAlive())
            return;

        var uv = rawImg.Uv;
        rawImg.Uv = uv with { X = Move(uv.X, xySpeed.X * seconds, xyMin.X, xyMax.X), Y = Move(uv.Y, xySpeed.Y * seconds, xyMin.Y, xyMax.Y) };
    }

    static float Move(float from, float by, float min, float max)
    {
        var to = from + by;
        // What goes past the limit is dropped: from 0.95, a step of 0.1 with a max of 1 lands
        // exactly on min. Only the limit in the direction of travel is tested, so a start beyond
        // the other one is not pulled in.
        return by > 0 && to > max ? min : by < 0 && to < min ? max : to;
    }
}

/// <summary>Plays the pictures of a texture one after the other, row by row from its upper left.</summary>
public sealed class UvAnimator : Behaviour
{
    const string MainTex = "_MainTex";

    int? mOffsetIndex;
    int mPlayCount;
    Material mMat = null!;

    [TemplateField] public int tileX { get; set; } = 24;
    [TemplateField] public int tileY { get; set; } = 1;
    [TemplateField] public float fps { get; set; } = 10;
    [TemplateField] public float delayTime { get; set; } = 0.1f;
    [TemplateField] public bool isLoop { get; set; }
    [TemplateField] public int playTimes { get; set; } = 1;
    [TemplateField] public bool isPlay { get; set; } = true;

    protected override void OnCreate() => mMat = Owner.Get<Renderer>()!.Material;

    protected override void Start()
    {
        if (delayTime <= 0)
            return;

        Owner.Active = false;
        CallLater(Owner.Appear, delayTime);
    }

    protected override void Update(float seconds)
    {
        if (!isPlay)
            return;

        var time = (int)(Clock.Game * fps);
        // The first playing Update sets the zero point, so it begins with picture 0 whatever the
        // clock shows. Neither tile count may be 0, as the remainder would throw.
        var picture = (time - (mOffsetIndex ??= time)) % (tileX * tileY);
        var size = new Vector2(1f / tileX, 1f / tileY);
        // Rows are counted from the bottom here, so the row is turned round: with 4 by 2 tiles,
        // picture 5 is column 1 and row 2 - 1 - 1 = 0, which gives the offset (0.25, 0).
        mMat.SetTiling(MainTex, size, new Vector2(picture % tileX, tileY - picture / tileX - 1) * size);
        if (!isLoop && picture == tileX * tileY - 1 && ++mPlayCount >= playTimes)
            isPlay = false;
    }
}

/// <summary>Lets a texture flow. It counts frames, not seconds.</summary>
public sealed class UvFlow : Behaviour
{
    const string MainTex = "_MainTex";

    Material mMat = null!;
    Vector2 mUV;

    [TemplateField] public float xSpeed { get; set; }
    [TemplateField] public float ySpeed { get; set; }

    /// <summary>Past its end it begins anew.</summary>
    [TemplateField] public Vector2 End { get; set; }

    public Vector2 Begin { get; private set; }

    protected override void OnCreate()
    {
        mMat = Owner.Get<Renderer>()!.Material;
        // The offset that the material has at creation becomes the lower limit of the flow.
        mUV = Begin = mMat.GetTiling(MainTex).Offset;
    }

    protected override void Update(float seconds)
    {
        mUV = new Vector2(Flow(mUV.X + Clock.FixedStep * xSpeed, Begin.X, End.X), Flow(mUV.Y + Clock.FixedStep * ySpeed, Begin.Y, End.Y));
        mMat.SetTiling(MainTex, mMat.GetTiling(MainTex).Scale, mUV);
    }

    /// <summary>
    /// Leaving at either side enters at the other, so speeds of both signs go round. End must lie
    /// above Begin on an axis that is to move: where both are 0, each step is set back to 0.
    /// </summary>
    static float Flow(float at, float start, float end) => at > end ? start : at < start ? end : at;
}

/// <summary>A light that runs over an image.</summary>
public sealed class FlowLight : Behaviour
{
    const string Light = "_FlowlightTex";

    Material mMat = null!;
    Vector2 mLastTiling, mLastOffset;
    float mLastPower;

    [TemplateField] public Image? target { get; set; }
    [TemplateField] public Sprite? spr { get; set; }
    [TemplateField] public Material? mat { get; set; }
    [TemplateField] public Vector2 tiling { get; set; } = Vector2.One;
    [TemplateField] public Vector2 offset { get; set; }
    [TemplateField] public float power { get; set; } = 1;

    protected override void Start()
    {
        if ((target ?? Owner.Get<Image>()) is not { } image || mat == null)
        {
            // Update uses mMat, which is only set below, so it must not run without an image and a
            // material.
            Enabled = false;
            return;
        }

        mMat = MaterialMgr.CreateMat(mat);
        mMat.SetFloat("_SpeedX", 0);
        image.Material = mMat;
        image.Sprite = spr;
    }

    protected override void Update(float seconds)
    {
        // The last values begin at zero, so the default tiling and power of 1 count as changes and
        // reach the material at the first Update.
        if (mLastTiling != tiling || mLastOffset != offset)
            mMat.SetTiling(Light, tiling, offset);
        if (mLastPower != power)
            mMat.SetFloat("_Power", power);
        (mLastTiling, mLastOffset, mLastPower) = (tiling, offset, power);
    }
}
