namespace Brenk;

// Grids and other lists: scripts make a child once and fill it whenever it shows another row.
public sealed partial class ComViewLoader
{
    /// <summary>The script gets each new child, then the child and its row, counted from 0.</summary>
    public void SetGrid(int name, string path, LuaFunction? onInit, LuaFunction? onFill, int maxPerLine)
    {
        var grid = Grid(name);
        grid._maxPerLine = maxPerLine;
        AddFunction(onInit, path);
        AddFunction(onFill, path);
        grid.Set(path, child => onInit.Tell(child), (child, index) => onFill.Tell(child, index));
    }

    public void SetGridCount(int name, int count, bool reposition) => Grid(name).SetCellCount(count, true, reposition);

    /// <summary>Fills every child that is seen again.</summary>
    public void SetGriUpdate(int name) => Grid(name).UpdateData();
    public void UpdateGrid(int name) => Grid(name).UpdateData();

    WrapContent Grid(int name) => Need<WrapContent>(eUIWidgetName.grid_, name);
}
