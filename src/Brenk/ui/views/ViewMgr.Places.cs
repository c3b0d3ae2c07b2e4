namespace Brenk;

// Puts objects on layers, each above all that were there before.
public sealed partial class ViewMgr
{
    const int ViewAddOrder = 5;

    readonly Dictionary<CANVAS_TAG, int> mCanvasOrder = [];

    public void AddTo(CANVAS_TAG tag, SceneObject go)
    {
        var layer = _dic[tag].Owner;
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

    public void Reparent(CANVAS_TAG tag, Canvas canvas) => SetCanvasSortingOrder(canvas, tag);

    /// <summary>Puts a canvas on top of its layer.</summary>
    public void SetCanvasSortingOrder(Canvas canvas, CANVAS_TAG tag)
    {
        var order = mCanvasOrder[tag] = mCanvasOrder.GetValueOrDefault(tag) + 2;
        if (order > EveryCanvasOrder)
            Renumber(canvas, tag);
        else
            canvas.SortingOrder = (int)tag * EveryCanvasOrder + order;
    }

    // The layer has given out all its orders: its open screens begin again at the bottom.
    void Renumber(Canvas top, CANVAS_TAG tag) => throw new NotImplementedException();
}
