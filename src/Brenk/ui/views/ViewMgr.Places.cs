namespace Brenk;

// Puts objects on layers, each above all that were there before.
public sealed partial class ViewMgr
{
    const int ViewAddOrder = 5;

    readonly Dictionary<CANVAS_TAG, int> mCanvasOrder = [];

    public void AddTo(CANVAS_TAG tag, SceneObject go)
    {
        var layer = mDic[tag].Owner;
        go.SetParent(layer, keepWorld: false);
        go.Layer = layer.Layer;
    }

    public Canvas AddToAndCanvas(CANVAS_TAG tag, SceneObject go)
    {
        AddTo(tag, go);
        return Order(go.Get<Canvas>() ?? UtilGameObject.AddPanelCanvas(go), tag);
    }

    /// <summary>Gives an object a canvas of its own and leaves it where it is.</summary>
    public Canvas AddUICanvas(SceneObject go, CANVAS_TAG tag) => Order(UtilGameObject.AddPanelCanvas(go), tag);

    Canvas Order(Canvas canvas, CANVAS_TAG tag)
    {
        canvas.OverrideSorting = true;
        SetCanvasSortingOrder(canvas, tag);
        canvas.Owner.Layer = GetLayer(tag);
        return canvas;
    }

    /// <summary>Puts a view of the game's own on a layer, made from a template that needs no loading.</summary>
    public T AddView<T>(CANVAS_TAG tag, string path) where T : Component, new()
    {
        var template = Assets.BuiltIn.Load(path) as SceneObject ?? throw new FileNotFoundException($"There is no view {path}.");
        var go = UtilGameObject.Clone(template, typeof(T).Name);
        var view = go.Add<T>();
        AddToAndCanvas(tag, go);
        return view;
    }

    public void RemoveView(Component view) => UtilGameObject.DestroySelf(view.Owner);

    public SceneObject CloneUI(SceneObject template, CANVAS_TAG tag)
    {
        var layer = mDic[tag].Owner;
        Logger.LogError($"root {layer.Name}");
        return UtilGameObject.Clone(template, null, layer);
    }

    public UIRect? AddTo3D(SceneObject go)
    {
        go.SetParent(Canvas3D.Owner, keepWorld: false);
        return go.Rect;
    }

    public SceneObject Reparent(CANVAS_TAG tag, SceneObject go)
    {
        UtilGameObject.ReParent(go);
        return go;
    }

    public void Reparent(CANVAS_TAG tag, Canvas canvas)
    {
        SetCanvasSortingOrder(canvas, tag);
        UIDepthMgr.Instance.ResetOrder();
    }

    /// <summary>Puts a canvas on top of its layer.</summary>
    public void SetCanvasSortingOrder(Canvas canvas, CANVAS_TAG tag)
    {
        var order = mCanvasOrder[tag] = mCanvasOrder.GetValueOrDefault(tag) + 2;
        if (order > EveryCanvasOrder)
            Renumber(canvas, tag);
        else
            canvas.SortingOrder = (int)tag * EveryCanvasOrder + order;
    }

    // The layer has given out all its orders: its open screens begin again at the bottom. All else keeps what it has.
    void Renumber(Canvas top, CANVAS_TAG tag)
    {
        var order = 0;
        foreach (var screen in OpenOn(tag).OrderBy(CanvasOrder))
        {
            order += ViewAddOrder;
            if (screen.Panel.OrNull()?.mCanvas is { } canvas)
                canvas.SortingOrder = (int)tag * EveryCanvasOrder + order;
        }

        mCanvasOrder[tag] = order + ViewAddOrder;
        top.SortingOrder = (int)tag * EveryCanvasOrder + mCanvasOrder[tag];
        UIDepthMgr.Instance.ResetOrder();
    }
}
