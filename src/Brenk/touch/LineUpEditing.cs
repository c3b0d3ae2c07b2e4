namespace Brenk;

/// <summary>Lets scripts put a line-up together on the field.</summary>
[Lua]
public static class LineUpEditing
{
    public static void InitTeamEdit(this PVPController battle) => PVPEditTouchMgr.Instance.Init();
    public static void ClearTeamEdit(this PVPController battle) => PVPEditTouchMgr.Instance.Clear();
    public static void SetEditDragMode(this PVPController battle, bool drag) => PVPEditTouchMgr.Instance.SetDrag(drag);

    /// <summary>The point on the ground below a point of the screen.</summary>
    public static Vector3 GetEditDragPos(this PVPController battle, float x, float y, float z) => UtilBattle.GetPos(new Vector2(x, y));
}
