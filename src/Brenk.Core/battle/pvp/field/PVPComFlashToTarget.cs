namespace Brenk;

/// <summary>Somebody is seen beside his target for a while. He himself stays where he is.</summary>
public sealed class PVPComFlashToTarget : ICom
{
    // Places beside a target in cells, the farthest from the other side first.
    static readonly (int X, int Z)[] Places = [(-1, 0), (-1, 1), (-1, -1), (0, -1), (0, 1), (1, -1), (1, 0), (1, 1)];

    public int StartTime { get; set; }
    public int EndTime { get; set; }
    public int TargetId { get; set; }
    public bool IsNeedCheck { get; set; }
    public Vector3 LookPos { get; set; }
    public Vector3 FlashTargetPos { get; set; }

    public void InitData(PVPEntity atk, float startTime, float duration, List<int> targetList)
    {
        StartTime = atk.Now + UtilBattle.GetFrameByTime(startTime);
        EndTime = StartTime + UtilBattle.GetFrameByTime(duration);
        IsNeedCheck = true;
        if (targetList.Count > 0)
            TargetId = targetList[0];
    }

    /// <summary>A free place beside the target; without one, where he is.</summary>
    public Vector3 GetFlashTargetPointAndInitLookPoint(PVPEntity entity, PVPDatas datas)
    {
        if (datas.Get(TargetId) is not { } target)
            return entity.BaseData.GetRenderPos();

        LookPos = target.BaseData.GetRenderPos();
        var behind = target.Side == eBattleSide.Defense ? -1 : 1;
        foreach (var (x, z) in Places)
        {
            var place = LookPos + new Vector3(behind * x * UtilGrid.GridSizeX, 0, z * UtilGrid.GridSizeY);
            if (target.MoveData?.IsCanMoveTo(place.X, place.Z) == true)
                return place;
        }

        return LookPos - new Vector3(UtilGrid.GridSizeX, 0, 0);
    }

    protected override void OnDispose()
    {
        StartTime = EndTime = TargetId = 0;
        IsNeedCheck = false;
        LookPos = FlashTargetPos = default;
    }
}
