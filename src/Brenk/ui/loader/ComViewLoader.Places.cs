namespace Brenk;

// Where widgets are, how large, and what lies below them. Axis 0 is across, 1 is up.
public sealed partial class ComViewLoader
{
    readonly Dictionary<int, LayoutElement?> mDic4layout = [];

    public UIRect GetRect(eUIWidgetName kind, int name) => GetGO(kind, name).Rect!;
    public LayoutElement? GetElem(eUIWidgetName kind, int name) => Beside(mDic4layout, kind, name);
    public ContentFitter? GetFitter(eUIWidgetName kind, int name) => GetGO(kind, name).Get<ContentFitter>();

    public void SetPos(eUIWidgetName kind, int name, Vector3 pos) => GetGO(kind, name).LocalPosition = pos;
    public void SetScale(eUIWidgetName kind, int name, Vector3 scale) => GetGO(kind, name).LocalScale = scale;

    public void SetSize(eUIWidgetName kind, int name, float width, float height) => GetRect(kind, name).SizeDelta = new Vector2(width, height);

    public void SetWidth(eUIWidgetName kind, int name, float width)
    {
        var rect = GetRect(kind, name);
        rect.SizeDelta = rect.SizeDelta with { X = width };
    }

    public Vector2 GetSize(eUIWidgetName kind, int name) => GetRect(kind, name).SizeDelta;
    public float GetWidth(eUIWidgetName kind, int name) => GetSize(kind, name).X;
    public float GetHeight(eUIWidgetName kind, int name) => GetSize(kind, name).Y;

    /// <summary>Makes it as long as its contents would like it to be.</summary>
    public void SetLayoutSize(eUIWidgetName kind, int name, int axis)
    {
        var rect = GetRect(kind, name);
        if (axis == 0)
            rect.Width = Layout.Preferred(rect, axis);
        else
            rect.Height = Layout.Preferred(rect, axis);
    }

    public float GetPreferredSize(eUIWidgetName kind, int name, int axis) => Layout.Preferred(GetRect(kind, name), axis);
    public float GetPreferredWidth(eUIWidgetName kind, int name) => GetPreferredSize(kind, name, 0);
    public float GetPreferredHeight(eUIWidgetName kind, int name) => GetPreferredSize(kind, name, 1);
    public void SetPreferredWidth(eUIWidgetName kind, int name, float width) => GetElem(kind, name)!.PreferredWidth = width;
    public void SetPreferredHeight(eUIWidgetName kind, int name, float height) => GetElem(kind, name)!.PreferredHeight = height;

    public float GetPreferredWidthLayoutGroup(eUIWidgetName kind, int name) => GetGO(kind, name).Get<GridGroup>()!.Preferred(0);

    /// <summary>The flexible height, in spite of its name: scripts count on it.</summary>
    public float GetPreferredHeightLayoutGroup(eUIWidgetName kind, int name) => GetGO(kind, name).Get<GridGroup>()!.Flexible(1);

    /// <summary>Arranges what lies below a widget now, not at the end of the frame.</summary>
    public void ForceRebuild(eUIWidgetName kind, int name) => Layout.Rebuild(GetRect(kind, name));

    /// <summary>Asks the list around the view for the room that the view takes.</summary>
    public void AdjusePreferredSize()
    {
        Layout.Rebuild(OwnerRect);
        (OwnerLayout!.PreferredWidth, OwnerLayout.PreferredHeight) = (OwnerRect.SizeDelta.X, OwnerRect.SizeDelta.Y);
    }

    /// <summary>Moves it behind its siblings, so that it is drawn above them.</summary>
    public void ReParent(eUIWidgetName kind, int name) => UtilGameObject.ReParent(GetGO(kind, name));

    /// <summary>Null when there is none with that index.</summary>
    public SceneObject? GetCompChild(eUIWidgetName kind, int name, int index) => GetComp(kind, name).OrNull()?.Owner.Children.ElementAtOrDefault(index);

    public int GetCompChildCount(eUIWidgetName kind, int name) => GetComp(kind, name).OrNull()?.Owner.Children.Count ?? 0;
    public Component? GetChildComp(eUIWidgetName kind, int name, int index, string type) => GetGO(kind, name).Children[index].Get(type);

    public SceneObject SetChildVisible(eUIWidgetName kind, int name, int index, bool visible)
    {
        var child = GetGO(kind, name).Children[index];
        child.Active = visible;
        return child;
    }
}
