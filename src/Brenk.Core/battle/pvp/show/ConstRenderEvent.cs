namespace Brenk;

/// <summary>What can be told to a view.</summary>
public static class ConstRenderEvent
{
    public const int RestoreLayer = 1;
    public const int OnChangeShape = 2;
    public const int RecoverShape = 3;
    public const int ForceFace = 4;
    public const int SetLayer = 5;
}

/// <summary>With <see cref="ConstRenderEvent.ForceFace"/>: whom it has to look at; null when nobody any more.</summary>
public readonly record struct FacingData(bool IsForcing, int TargetID, PVPDatas? Data);

/// <summary>With <see cref="ConstRenderEvent.OnChangeShape"/>: the other model, and the buff that wants it, if it is one. The same buff comes with <see cref="ConstRenderEvent.RecoverShape"/>.</summary>
public readonly record struct RenderEventChangeShapeData(string resId, object? By = null);
