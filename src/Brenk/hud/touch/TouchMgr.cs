namespace Brenk;

/// <summary>Offers what fingers do to one layer after another, until one takes it.</summary>
public sealed class TouchMgr : QSingleton<TouchMgr>
{
    public void Init() => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public void SetTouchEnabled(bool enable) => throw new NotImplementedException();

    /// <summary>Does nothing when there is a layer with that key.</summary>
    public void AddLayer(LayerInfo layer) => throw new NotImplementedException();

    public void RemoveLayer(LayerInfo layer) => RemoveLayer(layer.Key);
    public void RemoveLayer(int key) => throw new NotImplementedException();
    public LayerInfo Item(int key) => throw new NotImplementedException();

    /// <summary>Makes the layer when there is none.</summary>
    public void AddEvent(int key, int code, EventCall handler) => throw new NotImplementedException();

    public void RemoveEvent(int key, int code, EventCall handler) => throw new NotImplementedException();
    public void Do(int code, Gesture gesture) => throw new NotImplementedException();
    public void GuideEvent(int code, Gesture gesture) => Do(code, gesture);
}
