/*
 * Lets the scripts lay out the field: map, lanes, the ends they lead to, and the way of guests who
 * are called in. AddWall registers an end under its path and ties lanes to it; AddEndPoint then
 * finds it by that path, places it and brings it into the battle. Hit points are read and set in
 * Datas.comWallHP by lane number, and a change is passed on to EndPointsMgr by path.
 */
namespace Brenk;

// The field.
public sealed partial class BattleController
{
    public void SetMap(int mapId) => Proxy.Map.MapId = mapId;
    public void AddAttackPath(int id, float x, float y, float z) => Proxy.Map.AddAttackLine(id, new Vector3(x, y, z));

    /// <summary>An end with so many lives, and the lanes that lead to it.</summary>
    public void AddWall(int life, List<int> lines, int path)
    {
        // No place is known yet, so the default is given; AddEndPoint sets the real one.
        Datas.EndPointsMgr.AddEndPointAttribute(path, life, default);
        Datas.comWallHP.AddLife(path, life);
        AddLineOnly(lines, path);
    }

    public void AddLineOnly(List<int> lines, int path) => lines.ForEach(line => Datas.comWallHP.AddLine(line, path));

    /// <summary>Puts an end to its place.</summary>
    public void AddEndPoint(int path, float x, float y, float z, int life)
    {
        if (Datas.EndPointsMgr[path] is not { } endPoint)
            return;

        // Life and place come before AddEntity, which tells the scripts and the stage of it. For
        // an end already on the field AddEntity does nothing, so a second call only moves it and
        // renews its life.
        endPoint.InitHp(life);
        endPoint.PosCurrent = new Vector3(x, y, z);
        AddEntity(endPoint);
    }

    public void SetIsShowEndPoint(bool isShow) => Datas.IsShowEndPoint = isShow;
    public int GetEndPointCount() => Datas.EndPointsMgr.EndPointList.Count;
    public int GetEndPointPathIndex(int index) => Datas.EndPointsMgr.EndPointList[index].PathIndex;
    /// <summary>
    /// Here index is the number of a lane, unlike in GetEndPointPathIndex, where it is a place in
    /// the list.
    /// </summary>
    public long GetEndPointHp(int index) => Datas.comWallHP.GetHpByLine(index);

    /// <summary>By the number of a lane that leads there.</summary>
    public void SetEndPointHp(int index, long hp)
    {
        // UpdateEndPointHp is told only the path, so the new value has to be written first.
        Datas.comWallHP.SetHpByLine(index, hp);
        Datas.EndPointsMgr.UpdateEndPointHp(Datas.comWallHP.GetPathByLine(index));
    }

    public float RemoveTowerByIndex(int index)
    {
        // From the back, so that removing a tower makes the walk skip none.
        for (var i = Datas.Towers.Count - 1; i >= 0; i--)
        {
            if (Datas.Towers.GetIndex(i) is { } tower && tower.TowerIndex == index)
                DeleteEnity(tower);
        }

        return 0;
    }

    // Where those begin whom somebody has called.
    public void SetAttackPathInSpawnBullet(AttributeEntity attr, AttributeSpawnBullet bullet) =>
        SetWay(attr, bullet.AttackPaths, bullet.AttackPathIndex);

    public void SetAttackPathInSummonLine(AttributeEntity attr, ComSummon summon) =>
        SetWay(attr, summon.AttackPaths, summon.AttackPathIndex);

    public void SetAttackPathForBossSummon(AttributeEntity attr, ComBossSummon summon)
    {
        SetWay(attr, summon.AttackPaths, summon.AttackPathIndex);
        attr.DelayFrame = summon.Delay;
    }

    /// <summary>
    /// The guest must have a ComForward. The index counts points of this very line, so both are set
    /// together.
    /// </summary>
    static void SetWay(AttributeEntity attr, AttackLine? line, int nextIndex)
    {
        var way = attr.GetComp<ComForward>()!;
        way.AttackPaths = line!;
        way.NextAttackPathIndex = nextIndex;
    }

    public ComForwardData GetSummonPos(AttributeEntity owner, float distance) => owner.GetComp<ComForward>()!.GetData(distance, owner.PosCurrent);
}
