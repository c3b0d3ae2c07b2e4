namespace Brenk;

// The field.
public sealed partial class BattleController
{
    public void SetMap(int mapId) => Proxy.Map.MapId = mapId;
    public void AddAttackPath(int id, float x, float y, float z) => Proxy.Map.AddAttackLine(id, new Vector3(x, y, z));

    /// <summary>An end with so many lives, and the lanes that lead to it.</summary>
    public void AddWall(int life, List<int> lines, int path) => throw new NotImplementedException();
    public void AddLineOnly(List<int> lines, int path) => lines.ForEach(line => Datas.comWallHP.AddLine(line, path));

    /// <summary>Puts an end to its place.</summary>
    public void AddEndPoint(int path, float x, float y, float z, int life) => throw new NotImplementedException();
    public void SetIsShowEndPoint(bool isShow) => Datas.IsShowEndPoint = isShow;
    public int GetEndPointCount() => Datas.EndPointsMgr.EndPointList.Count;
    public int GetEndPointPathIndex(int index) => Datas.EndPointsMgr.EndPointList[index].PathIndex;
    public long GetEndPointHp(int index) => Datas.comWallHP.GetHpByLine(index);
    public void SetEndPointHp(int index, long hp) => throw new NotImplementedException();

    public void RemoveTowerByIndex(int index) => throw new NotImplementedException();

    // Where those begin whom somebody has called.
    public void SetAttackPathInSpawnBullet(AttributeEntity attr, AttributeSpawnBullet bullet) => throw new NotImplementedException();
    public void SetAttackPathInSummonLine(AttributeEntity attr, ComSummon summon) => throw new NotImplementedException();
    public void SetAttackPathForBossSummon(AttributeEntity attr, ComBossSummon summon) => throw new NotImplementedException();
    public void SetAttackPathInSummonAngle(AttributeEntity attr, ComSummon summon, int index) => throw new NotImplementedException();
    public ComForwardData GetSummonPos(AttributeEntity owner, float distance) => owner.GetComp<ComForward>()!.GetData(distance, owner.PosCurrent);

    /// <summary>A point of its model. While there is none, and for places, where it stands.</summary>
    public Vector3 GetPoint(AttributeEntity? en, eHangingPoint point)
    {
        if (en == null)
            return default;

        return en.IsFinishRender && en is not AttributeAffect ? Stage.Current.Point(en, point) : en.PosCurrent;
    }
}
