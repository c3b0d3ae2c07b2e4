namespace Brenk;

/// <summary>One that also moves in every frame while it is shown.</summary>
public abstract class UIPoolableUpdateBase<T> : UIPoolableBase<T> where T : UIPoolableData
{
    protected abstract void OnUpdateFrame();
}
