namespace Brenk;

/// <summary>A guest has come through: the end of his lane pays for it.</summary>
public sealed class ActionCastle : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        // He stands there until the next frame. Something else may take him up meanwhile, but he comes through only once.
        if (entity.IsDelete)
            return;

        OnAttackCastle((AttributeEnemy)entity, datas);
        entity.Clear(datas);
    }

    static void OnAttackCastle(AttributeEnemy enemy, BattleDatas datas)
    {
        if (enemy.MonsterType == eMonsterType.Npc)
        {
            BattleProxy.Instance.IsNpcArrive = true;
            return;
        }

        enemy.IsStateDead = true;
        enemy.SetHp(0);

        // Standing there, he would draw the answer of the end upon himself.
        enemy.SetBuffData(eAttribute.IsCanNoAttacked, enemy.GetBuffValue(eAttribute.IsCanNoAttacked) + 1);
        if (datas.IsGuaji)
            return;

        if (enemy.GetComp<ComForward>() is not { HasLine: true } way)
            return;

        var line = way.AttackPaths.Id;
        var path = datas.comWallHP.GetPathByLine(line);
        if (datas.EndPointsMgr.GetPathToEndPoints().GetValueOrDefault(path) is not { } end)
            return;

        if (end.MagicShield > 0)
        {
            end.AddMagicShield(-1);
            return;
        }

        var battle = BattleModel.Instance.Battle;
        var hp = datas.comWallHP.DelHp(line, enemy.ConsumeLife);
        if (BattleModel.Instance.Battle != battle)
            return;

        datas.EndPointsMgr.UpdateEndPointHp(path);
        datas.EndPointsMgr.DamageEndPoint(path);
        if (hp >= 1)
            return;

        end.Skills?.SetTriggerCastSkill(end, datas, eSkillTriggerType.DeadlyHit);
        end.Skills?.SetTriggerCastSkill(end, datas, eSkillTriggerType.DieSkill);
    }
}
