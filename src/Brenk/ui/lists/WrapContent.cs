namespace Brenk;

/// <summary>A list or grid of any length: as many children as are seen, each filled again whenever it shows another row.</summary>
[Lua]
public sealed class WrapContent : Behaviour
{
    [Lua] public delegate void OnCreateItem(SceneObject child);
    [Lua] public delegate void OnFillItem(SceneObject child, int index);
    [Lua] public delegate void OnCenterItem(SceneObject child, int index);

    public int _cellWidth { get; set; }
    public int _cellHeight { get; set; }
    public int _maxPerLine { get; set; } = 1;

    /// <summary>Called when all children of a new count are there. The grid owns it.</summary>
    public LuaFunction? OnCreateFinish { get; set; }

    public int Count
    {
        get => throw new NotImplementedException();
        set => SetCellCount(value, false, true);
    }

    public SceneObject? CurCenterChild => throw new NotImplementedException();

    public void Set(SceneObject template, OnCreateItem? onCreateItem, OnFillItem? onFillItem) => throw new NotImplementedException();
    public void Set(string resPath, OnCreateItem? onCreateItem, OnFillItem? onFillItem) => throw new NotImplementedException();

    /// <summary>The grid owns the functions.</summary>
    public void Set(string resPath, LuaFunction? onCreate, LuaFunction? onFill, int maxPerLine) => throw new NotImplementedException();

    public void SetCellCount(int cellCount, bool isCallback, bool rePosition) => throw new NotImplementedException();
    public void SetCellSize(float width, float height) => throw new NotImplementedException();
    public void AddCenterListener(OnCenterItem onCenter) => throw new NotImplementedException();
    public void MoveToIndex(int index) => throw new NotImplementedException();
    public void ScrollToIndex(int index, float speed) => throw new NotImplementedException();
    public void ScrollWithSpeed(int index, float speed) => throw new NotImplementedException();
    public void StopScroll(bool isStopScrollRectEx) => throw new NotImplementedException();

    /// <summary>The row nearest the middle, -1 when there is none.</summary>
    public int CurIndex() => throw new NotImplementedException();

    /// <summary>Fills every child again.</summary>
    public void UpdateData() => throw new NotImplementedException();

    /// <summary>Hands the children over to the pool.</summary>
    public void UnLoad() => throw new NotImplementedException();
}
