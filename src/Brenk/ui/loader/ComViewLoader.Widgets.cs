namespace Brenk;

// What all kinds of widgets have: whether they are seen and can be used, and in which colours.
public sealed partial class ComViewLoader
{
    // By the hash of the name alone. What was missing at the first question stays missing.
    readonly Dictionary<int, BrenkEventTrigger> mDic4Trigger = [];
    readonly Dictionary<int, DragItem> mDic4DragItem = [];
    readonly Dictionary<int, CheckInsideItem> mDic4DropItem = [];

    public void SetActive(bool active) => mOwner.Active = active;
    public bool GetActiveInHierarchy(SceneObject go) => go.ActiveInHierarchy;

    public SceneObject GetGO(eUIWidgetName kind, int name) => GetComp(kind, name).Owner;
    public SceneObject GetTS(eUIWidgetName kind, int name) => GetGO(kind, name);

    /// <summary>Hears of presses and drags on a widget.</summary>
    public BrenkEventTrigger GetTrigger(eUIWidgetName kind, int name) => Added(mDic4Trigger, kind, name);

    /// <summary>Can be pulled out of its list.</summary>
    public DragItem GetDragItem(eUIWidgetName kind, int name) => Added(mDic4DragItem, kind, name);

    /// <summary>Knows whether the pointer is over a widget.</summary>
    public CheckInsideItem GetDropItem(eUIWidgetName kind, int name) => Added(mDic4DropItem, kind, name);

    T Added<T>(Dictionary<int, T> known, eUIWidgetName kind, int name) where T : Component, new()
    {
        if (!known.TryGetValue(name, out var component))
            known[name] = component = UtilGameObject.AddComponetIfNone<T>(GetGO(kind, name));
        return component;
    }

    T? Beside<T>(Dictionary<int, T?> known, eUIWidgetName kind, int name) where T : Component
    {
        if (!known.TryGetValue(name, out var component))
            known[name] = component = GetGO(kind, name).Get<T>();
        return component;
    }

    /// <summary>A widget that is gone by now is only complained about.</summary>
    public void SetVisible(eUIWidgetName kind, int name, bool visible)
    {
        if (GetComp(kind, name).OrNull() is { } widget)
            widget.Owner.Active = visible;
        else
            Logger.LogError(Missing(kind, name));
    }

    /// <summary>Whether the player can use it.</summary>
    public void SetEnable(eUIWidgetName kind, int name, bool enable)
    {
        if (GetComp(kind, name) is Selectable control)
            control.Interactable = enable;
    }

    /// <summary>Switches something else on its object, by the name of its class.</summary>
    public void SetComEnable(eUIWidgetName kind, int name, string type, bool enable) => GetGO(kind, name).Get(type)?.Enabled = enable;

    /// <summary>Gives it the focus.</summary>
    public void Select(eUIWidgetName kind, int name) => (GetComp(kind, name) as Selectable)?.Select();

    public void SetRaycast(eUIWidgetName kind, int name, bool isTarget) => ((Graphic)GetComp(kind, name)).RaycastTarget = isTarget;

    public void SetAlpha(eUIWidgetName kind, int name, float alpha)
    {
        if (GetGO(kind, name).Get<Graphic>() is { } graphic)
            ViewTool.SetAlpha(graphic, alpha);
    }

    /// <summary>Red, green, blue and alpha from 0 to 255.</summary>
    public void SetColor(eUIWidgetName kind, int name, Vector4 color) =>
        GetGraphic(kind, name).Color = Color.FromBytes((byte)color.X, (byte)color.Y, (byte)color.Z, (byte)color.W);

    /// <summary>The alpha stays.</summary>
    public void SetColor32(eUIWidgetName kind, int name, byte red, byte green, byte blue)
    {
        var graphic = GetGraphic(kind, name);
        graphic.Color = Tint(graphic.Color, red, green, blue);
    }

    public void SetOutlineColor(eUIWidgetName kind, int name, byte red, byte green, byte blue)
    {
        foreach (var outline in GetGO(kind, name).Components.OfType<Outline>())
            outline.Color = Tint(outline.Color, red, green, blue);
    }

    static Color Tint(Color old, byte red, byte green, byte blue) => Color.FromBytes(red, green, blue, old.ToBytes().A);

    public void SetGray(eUIWidgetName kind, int name, bool isGray)
    {
        if (!GetComp(kind, name).IsAlive())
            return;

        UtilLua.SetGrayImage(GetGraphic(kind, name), isGray);
        ViewTool.SetGrayTexts(GetGO(kind, name), isGray, inactive: true);
    }

    /// <summary>Grays all that is below an object, or gives the colours back.</summary>
    public void SetAllGray(SceneObject go, bool isGray) => ViewTool.SetGray(go, isGray);

    Graphic GetGraphic(eUIWidgetName kind, int name) =>
        GetGO(kind, name).Get<Graphic>() ?? throw new InvalidOperationException($"{GetGO(kind, name).FullPath} shows nothing.");

    /// <summary>Draws all images of a button later than others of their order.</summary>
    public void AddButtonDepth(int name, int depth) => AddDepth(Need<ButtonEx>(eUIWidgetName.btn_, name).Owner.GetAllInChildren<Image>(inactive: false), depth);

    /// <summary>The same for all images and texts below an object.</summary>
    public void AddButtonDepthByGO(SceneObject go, int depth) =>
        AddDepth(go.GetAllInChildren<Graphic>(inactive: false).Where(graphic => graphic is Image or Label), depth);

    static void AddDepth(IEnumerable<Graphic> graphics, int depth)
    {
        foreach (var graphic in graphics)
        {
            var material = MaterialMgr.CreateMat(graphic.Material);
            material.Queue += depth;
            graphic.Material = material;
        }
    }
}
