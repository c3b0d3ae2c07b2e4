namespace Brenk;

/// <summary>Whoever brought a guest down gets its energy.</summary>
public sealed class ActionAddEnergy : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        if (entity is not AttributeEnemy { Side: eBattleSide.Attack } enemy || datas.IsGuaji ||
            enemy.GetComp<ComBeAttack>() is not { Attack: { } attacker } attack || datas.Towers.TryGet(attacker.ID) is not { } tower)
            return;

        var energy = enemy.Energy;
        if (ConfigMgr.GetSkillConfig().GetItem(attack.SkillId) is { KillEnergy: >= 2 } row)
            energy *= row.KillEnergy;
        if (energy == 0)
            return;

        // The ball is only to look at when the energy is there at once.
        var isInstant = BattleProxy.Instance.InstanceGetEnergy;
        if (isInstant)
            tower.AddEnergy(energy);
        Stage.Current.EnergyBall(enemy, tower, isInstant ? 0 : energy);
    }
}
