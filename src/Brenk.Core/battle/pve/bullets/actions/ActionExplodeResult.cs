namespace Brenk;

/// <summary>What a landing brings besides the damage: sound, effects, places that stay, guests sent back.</summary>
public sealed class ActionExplodeResult : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => throw new NotImplementedException();

    /// <summary>Sends a guest back on his lane, as far as the skill says.</summary>
    public static void DoMonsterReturn(AttributeEntity defense, ConfigItemCfgSkill config) => throw new NotImplementedException();
}
