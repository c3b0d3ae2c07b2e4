/*
 * Shows the chosen text in a caption and, on a click, opens a list of buttons as a child of its
 * own object. A row's button sets Index, which raises Changed if the choice differs, and closes
 * the list. The list is built anew from Options at each opening, so options added while it is open
 * get no row. Escape, loss of the focus and deactivation close it too.
 */
namespace Motor;

/// <summary>Lets one of several texts be chosen from a list that opens below it.</summary>
public class Dropdown : Selectable, IPointerClick
{
    const int ListOrder = 30000;    // above everything

    SceneObject? list;
    int index;

    public List<string> Options { get; } = [];

    /// <summary>The chosen one.</summary>
    public int Index
    {
        // Clamped on reading, since Options may shrink after the choice: with 3 options a stored 7
        // reads as 2, with none as 0.
        get => Math.Clamp(index, 0, Math.Max(0, Options.Count - 1));
        set
        {
            var before = Index;
            index = value;
            // Compares clamped values: going from 2 to 9 among 3 options raises nothing.
            if (Index != before)
                Changed.Raise(Index);
        }
    }

    /// <summary>Shows the chosen text. The list is written like it.</summary>
    public Label? Caption { get; set; }

    public Signal<int> Changed { get; } = new();

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (!IsPrimary(e))
            return;

        if (list.IsAlive())
            Close();
        else
            Open();
    }

    protected override void Update(float seconds)
    {
        if (!list.IsAlive() || !Input.Pressed(Key.Escape))
            return;

        Input.Use(Key.Escape);
        Close();
    }

    protected override void LateUpdate(float seconds)
    {
        if (Caption.OrNull() is { } caption)
            caption.Text = Options.Count > 0 ? Options[Index] : "";

        // A press elsewhere takes the focus away, one on the list leaves it below this object.
        if (list.IsAlive() && !HasFocus())
            Close();
    }

    internal override void Deactivated()
    {
        base.Deactivated();
        Close();
    }

    /// <summary>
    /// Rows are descendants of the owner, so walking up from a selected row ends here and counts as
    /// focus. With nothing selected the result is false.
    /// </summary>
    bool HasFocus()
    {
        var selected = EventSystem.Current?.Selected;
        while (selected != null && selected != Owner)
            selected = selected.Parent;
        return selected != null;
    }

    void Open()
    {
        // Must come with opening: without the focus, LateUpdate would close the list again.
        Select();
        var row = Owner.Rect!.Height;
        list = new SceneObject("list", Owner);
        PlaceBelow(list.Add(new UIRect { SizeDelta = new Vector2(0, row * Options.Count), AnchoredPosition = Vector2.Zero }));
        list.Add(new Canvas { OverrideSorting = true, SortingOrder = ListOrder });
        list.Add<Raycaster>();
        for (var i = 0; i < Options.Count; i++)
            AddRow(list, i, row);
    }

    // Or above, where the screen ends.
    static void PlaceBelow(UIRect list)
    {
        (list.AnchorMin, list.AnchorMax, list.Pivot) = (Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 1));

        Span<Vector3> corners = stackalloc Vector3[4];
        list.Corners(corners);
        // The first corner is the lower left one; below 0 it lies under the screen's edge, so the
        // list is hung from the owner's top instead.
        if (list.Owner.GetInParents<Canvas>()?.View?.ToScreen(corners[0]).Y < 0)
            (list.AnchorMin, list.AnchorMax, list.Pivot) = (new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 0));
    }

    void AddRow(SceneObject list, int option, float height)
    {
        var row = new SceneObject(Options[option], list);
        // Rows hang from the list's top: at height 30, option 2 sits at -60.
        row.Add(new UIRect
        {
            AnchorMin = new Vector2(0, 1), AnchorMax = Vector2.One, Pivot = new Vector2(0.5f, 1),
            SizeDelta = new Vector2(0, height), AnchoredPosition = new Vector2(0, -height * option)
        });

        var look = Owner.Get<Image>();
        row.Add(new Image { Sprite = look?.Sprite, Color = look?.Color ?? Color.White, Material = look?.Material });
        row.Add<Button>().Clicked.Add(() =>
        {
            Index = option;
            Close();
        });
        if (Caption.OrNull() is { } caption)
            caption.Owner.Clone(row).Get<Label>()!.Text = Options[option];
    }

    void Close()
    {
        if (list.OrNull() is not { } open)
            return;

        open.Active = false;
        open.Destroy();
        list = null;
    }
}
