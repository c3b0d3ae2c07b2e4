namespace Brenk;

/// <summary>Flies in a curve.</summary>
public class ActionChaseCurve : ActionChaseBase
{
    protected override Vector3 GetPos(AttributeEntity entity, BattleDatas datas) => throw new NotImplementedException();
}
