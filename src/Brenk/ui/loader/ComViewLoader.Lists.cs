namespace Brenk;

// Grids and other lists: scripts make a child once and fill it whenever it shows another row.
public sealed partial class ComViewLoader
{
    /// <summary>The script gets each new child, then the child and its row, counted from 0.</summary>
    public void SetGrid(int name, string path, LuaFunction? onInit, LuaFunction? onFill, int maxPerLine) => throw new NotImplementedException();

    public void SetGridCount(int name, int count, bool reposition) =>
        Need<WrapContent>(eUIWidgetName.grid_, name).SetCellCount(count, true, reposition);
}
