namespace Brenk;

/// <summary>Lets the player turn the model of a screen with the finger, and tap it for a pose.</summary>
public sealed class RotaLady : SBehaviour, IDrag, IPointerClick, IColliderPress
{
    const string Root = "rect_scenelady/rect_dress";
    const float LongestTap = 5;
    const int Poses = 5;

    Vector2 mOldPosition, mMouseDownPos;
    LadyAnimation? mAni;

    /// <summary>Degrees a pixel.</summary>
    [TemplateField] public float speed { get; set; } = -0.35f;

    /// <summary>How much more than the model its light turns.</summary>
    [TemplateField] public float lightSpeedRate { get; set; } = -2;

    /// <summary>The model; found by its name when there is none.</summary>
    [TemplateField] public SceneObject? ladyTran { get; set; }
    [TemplateField] public SceneObject? lightTran { get; set; }

    [TemplateField] public bool isRota { get; set; } = true;

    /// <summary>Whether taps bring poses.</summary>
    [TemplateField] public bool isAction { get; set; }

    /// <summary>Another model was put in the place of the last one.</summary>
    public void OnChildChange()
    {
        mAni = Owner.GetInChildren<LadyAnimation>(inactive: false);
        FindModel();
    }

    public void OnDrag(PointerEvent e) => Turn(e.Delta.X);

    // Letting go after a turn is no tap.
    public void OnPointerClick(PointerEvent e)
    {
        if (!e.Dragging)
            Tap();
    }

    public void OnColliderDown() => mOldPosition = mMouseDownPos = Input.Pointer;

    public void OnColliderDrag()
    {
        Turn(Input.Pointer.X - mOldPosition.X);
        mOldPosition = Input.Pointer;
    }

    public void OnColliderUp()
    {
        if (Vector2.Distance(Input.Pointer, mMouseDownPos) < LongestTap)
            Tap();
    }

    protected override void InitMono() { }
    protected override void DestroyMono() { }

    SceneObject? Model
    {
        get
        {
            if (!ladyTran.IsAlive())
                FindModel();
            return ladyTran.OrNull();
        }
    }

    void FindModel()
    {
        if ((Above(Owner) ?? Scenes.Find(Root)) is not { } root)
            return;

        if (root.Children.LastOrDefault(child => child.Name.Contains("Lady") && !child.IsDestroyed) is { } lady)
            ladyTran = lady;
        else if (!ladyTran.IsAlive() && root.Children.Count > 1)
            ladyTran = root.Children[1];
    }

    // Several screens may show a model.
    static SceneObject? Above(SceneObject? o)
    {
        for (; o != null; o = o.Parent)
        {
            if (o.Find(Root) is { } root)
                return root;
        }

        return null;
    }

    void Turn(float pixels)
    {
        if (!isRota)
            return;

        Model?.Turn(new Vector3(0, speed * pixels, 0));
        lightTran.OrNull()?.Turn(new Vector3(0, speed * pixels * lightSpeedRate, 0));
    }

    void Tap()
    {
        if (!isAction || Model is not { } model)
            return;

        mAni = model.GetInChildren<LadyAnimation>(inactive: false);
        mAni?.PlayLadyAnimation($"100010{Rng.Shared.Int(1, Poses + 1)}");
    }
}
