namespace Brenk;

/// <summary>An end of the lanes has so many lives from now on.</summary>
public sealed class EndPointSetHpAction : TriggerAction
{
    public override bool Run(AttributeBase en, IBattleData battleDatas, object?[] datas)
    {
        var path = ((AttributeEndPoint)en).PathIndex;
        var battle = BattleProxy.Instance.Datas;
        battle.comWallHP.SetHpByPath(path, (int)Values[0]);
        battle.EndPointsMgr.UpdateEndPointHp(path);
        return true;
    }
}
