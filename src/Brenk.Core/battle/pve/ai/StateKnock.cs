namespace Brenk;

/// <summary>Pushed about, until the push is over.</summary>
public sealed class StateKnock : State
{
    public override bool Check(AttributeEntity attributeBase, BattleDatas datas) => throw new NotImplementedException();

    /// <summary>Pushes a guest away from a place, in the way of this row.</summary>
    public static void KnockEnemyWithKnockId(int knockId, AttributeEnemy enemy, Vector3 curPos) => throw new NotImplementedException();

    /// <summary>Lets somebody fly from here to there.</summary>
    public static void SetKnock(AttributeEntity attr, Vector3 start, Vector3 end, int totalTime, List<object>? motionCurve, int now) => throw new NotImplementedException();
}
