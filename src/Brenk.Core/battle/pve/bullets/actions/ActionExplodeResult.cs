namespace Brenk;

/// <summary>What a landing brings besides the damage: sound, effects, places that stay, guests sent back.</summary>
public sealed class ActionExplodeResult : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => throw new NotImplementedException();
}
