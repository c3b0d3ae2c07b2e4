namespace Brenk;

/// <summary>How a grid is laid out, as its template says.</summary>
public sealed class WrapPrefabSize : Behaviour
{
    const int ArrowSound = 615;

    [TemplateField] public Vector2 CellSize { get; set; }
    [TemplateField] public Vector2 Spacing { get; set; }
    [TemplateField] public eScrollType scrollType { get; set; }
    [TemplateField] public eCurTargeType curTargeType { get; set; }
    [TemplateField] public int maxPerLine { get; set; } = 1;

    /// <summary>Whether a list that is shorter than its view lies in the middle.</summary>
    [TemplateField] public bool CenterAlignment { get; set; }

    [TemplateField] public SceneObject? DirectLeft { get; set; }
    [TemplateField] public SceneObject? DirectRight { get; set; }
    [TemplateField] public bool IsReverseSibling { get; set; }
    [TemplateField] public bool doScale { get; set; }
    [TemplateField] public float minScale { get; set; } = 0.6f;
    [TemplateField] public float maxScale { get; set; } = 1;
    [TemplateField] public bool IsReversDirection { get; set; }
    [TemplateField] public float speed { get; set; } = 3;
    [TemplateField] public float prefabScale { get; set; } = 1;
    [TemplateField] public bool FillChildInCoroutine { get; set; }
    [TemplateField] public float CoroutineWaitSeconds { get; set; }
    [TemplateField] public int CoroutineWaitCount { get; set; } = 1;
    [TemplateField] public bool IsCenter { get; set; }
    [TemplateField] public Curve? ScrollCurve { get; set; }

    /// <summary>Notes of whoever draws the template: the grid is told its children's template by a script, and always makes them one by one.</summary>
    [TemplateField] public SceneObject? Template { get; set; }
    [TemplateField] public bool CreateChildInCoroutine { get; set; } = true;

    /// <summary>Lines of children; -1: as many as the view needs.</summary>
    [TemplateField] public int ForceChildCount { get; set; } = -1;

    /// <summary>The grid that it belongs to.</summary>
    public WrapContent? content => field ??= Owner.GetInParents<WrapContent>();

    public void onClickLeft() => Turn(-maxPerLine);
    public void onClickRight() => Turn(maxPerLine);

    protected override void Start()
    {
        DirectLeft.OrNull()?.Get<Button>()?.Clicked.Add(onClickLeft);
        DirectRight.OrNull()?.Get<Button>()?.Clicked.Add(onClickRight);
    }

    // It sounds at the ends, too, where nothing moves.
    void Turn(int rows)
    {
        if (content is { } grid)
            grid.ScrollToIndex(grid.IndexAtTarget() + rows, -1);
        AudioMgr.Instance.PlayAudio(ArrowSound);
    }
}
