namespace Brenk;

// What all kinds of widgets have: whether they are seen, where, how large, in which colour.
public sealed partial class ComViewLoader
{
    public void SetActive(bool active) => _owner.Active = active;
    public bool GetActiveInHierarchy(SceneObject go) => go.ActiveInHierarchy;

    public SceneObject GetGO(eUIWidgetName kind, int name) => GetComp(kind, name).Owner;
    public SceneObject GetTS(eUIWidgetName kind, int name) => GetGO(kind, name);
    public UIRect GetRect(eUIWidgetName kind, int name) => GetGO(kind, name).Rect!;

    public void SetVisible(eUIWidgetName kind, int name, bool visible)
    {
        if (TryGetComp(kind, name).OrNull() is { } widget)
            widget.Owner.Active = visible;
        else
            Logger.LogError(Missing(kind, name));
    }

    /// <summary>Whether the player can use it.</summary>
    public void SetEnable(eUIWidgetName kind, int name, bool enable)
    {
        if (GetWidget<Selectable>(kind, name) is { } control)
            control.Interactable = enable;
    }

    public void SetPos(eUIWidgetName kind, int name, Vector3 pos) => GetGO(kind, name).LocalPosition = pos;
    public void SetScale(eUIWidgetName kind, int name, Vector3 scale) => GetGO(kind, name).LocalScale = scale;
    public void SetSize(eUIWidgetName kind, int name, float width, float height) => GetRect(kind, name).SizeDelta = new Vector2(width, height);

    public void SetAlpha(eUIWidgetName kind, int name, float alpha)
    {
        if (TryGetComp(kind, name)?.Owner.Get<Graphic>() is { } graphic)
            graphic.Color = graphic.Color.WithAlpha(alpha);
    }

    public void SetGray(eUIWidgetName kind, int name, bool isGray) => throw new NotImplementedException();
}
