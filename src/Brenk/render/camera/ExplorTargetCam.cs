namespace Brenk;

/// <summary>Follows somebody through a wide scene. While he stands still, the player may look around.</summary>
public sealed class ExplorTargetCam : Behaviour
{
    const float UsualShape = 1.7777778f;

    static readonly List<UIHit> mResults = [];
    static ExplorTargetCam? mCurrent;

    Vector3 Pos;
    Vector3 LastTargetPos;
    Vector2 DragOri;
    float? mDepth;
    bool mIsInit, mIsDragging;
    float mLeftLimit, mRightLimit;

    public SceneObject? Target { get; set; }

    // Of the camera: to the sides and in depth.
    [TemplateField] public float LeftLimit { get => mLeftLimit; set => mLeftLimit = value - Narrower * OffsetUnit; }
    [TemplateField] public float RightLimit { get => mRightLimit; set => mRightLimit = value + Narrower * OffsetUnit; }
    [TemplateField] public float UpLimit { get; set; }
    [TemplateField] public float DownLimit { get; set; }

    /// <summary>Units for each pixel of a drag.</summary>
    [TemplateField] public float CamMoveSpeed { get; set; } = 0.06f;

    /// <summary>How much farther it goes on screens that show less.</summary>
    [TemplateField] public float OffsetUnit { get; set; } = 11.25f;

    /// <summary>The one of the scene, also while it is disabled.</summary>
    public static ExplorTargetCam? Current => mCurrent.OrNull();

    static float Narrower => MathF.Max(0, UsualShape - (float)Screen.Width / Screen.Height);

    /// <summary>Follows the target at so much to its side, as high and as deep as the camera stands; without one, it stays where it is.</summary>
    public void Init(SceneObject? target, Vector3 p, Vector3 e)
    {
        Target = target;
        mIsInit = target.IsAlive();
        if (!mIsInit)
        {
            Owner.SetParent(null, keepWorld: true);
            return;
        }

        mDepth ??= Owner.Position.Z;        // later it stands where the last target has taken it
        Pos = new Vector3(p.X, Owner.Position.Y, mDepth.Value);
        Owner.Euler = e;
        LastTargetPos = target!.Position;
        CheckLitmit();
    }

    public void Exit()
    {
        Target = null;
        mIsInit = false;
    }

    public static bool IsPointerOverGameObject(Vector2 screenPosition)
    {
        mResults.Clear();
        EventSystem.Current?.HitAll(screenPosition, mResults);
        return mResults.Count > 0;
    }

    protected override void OnCreate() => mCurrent = this;

    protected override void Update(float seconds)
    {
        if (!mIsInit)
            return;

        if (!Target.IsAlive())
        {
            Exit();
            return;
        }

        var pointer = Input.Pointer;
        mIsDragging = Input.IsDown(0) && (mIsDragging || (Input.Pressed(0) && !IsPointerOverGameObject(pointer)));
        if (Input.Pressed(0))
            DragOri = pointer;

        if (Target.Position != LastTargetPos)
        {
            CheckLitmit();
            DragOri = pointer;
        }
        else if (mIsDragging && !IsPointerOverGameObject(pointer))
        {
            LookAround(pointer);
        }

        LastTargetPos = Target.Position;
    }

    void CheckLitmit()
    {
        var target = Target!.Position;
        Owner.Position = new Vector3(Within(Pos.X + target.X, mLeftLimit, mRightLimit), Pos.Y, Within(Pos.Z + target.Z, UpLimit, DownLimit));
    }

    void LookAround(Vector2 pointer)
    {
        Owner.Position = Owner.Position with { X = Within(Owner.Position.X - (pointer - DragOri).X * CamMoveSpeed, mLeftLimit, mRightLimit) };
        DragOri = pointer;
    }

    // Where the limits cross, the lower one holds.
    static float Within(float value, float low, float high) => value < low ? low : MathF.Min(value, high);
}
