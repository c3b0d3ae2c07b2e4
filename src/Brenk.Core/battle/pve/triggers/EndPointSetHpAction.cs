namespace Brenk;

/// <summary>An end of the lanes has so many lives from now on.</summary>
public sealed class EndPointSetHpAction : TriggerAction
{
    public override bool Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas)
    {
        if (en is not AttributeEndPoint end || Values.Count == 0)
            return false;

        var battle = BattleProxy.Instance.Datas;
        battle.comWallHP.SetHpByPath(end.PathIndex, (int)Values[0]);
        battle.EndPointsMgr.UpdateEndPointHp(end.PathIndex);
        return true;
    }
}
