namespace Brenk;

/// <summary>Sweeps over the field and hits whatever is in the way.</summary>
public class ActionScrapeEnemy : PVE_ActionBase
{
    public override void Execute(AttributeEntity entity, BattleDatas datas) => throw new NotImplementedException();
}
