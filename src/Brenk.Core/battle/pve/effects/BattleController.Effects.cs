namespace Brenk;

// What is to be seen of it all.
public sealed partial class BattleController
{
    const float StartPointSeconds = 3;

    public AttributeEffect? CreateEffectAtPos(int effectId, Vector3 pos)
    {
        if (effectId < 1)
            return null;

        var effect = UtilEffect.GetAttributeEffectById(effectId);
        effect.PosCurrent = pos;
        effect.SetPosDst(pos);
        effect.SetSpeedFactor(1, Proxy.Now);
        AddDelayEntity(effect);
        return effect;
    }

    public void CreateEffectLua(int effectID, int delay) => RunFrame(delay, _ => CreateEffectAtPos(effectID, default));

    /// <summary>What a landing looks like.</summary>
    public void CreateExplodeEffect(AttributeBullet atk, Vector3 pos, int skillId)
    {
        if (!UtilEffect.IsShown)
            return;

        if (atk.ExplodeFxList is { } looks)
        {
            foreach (var look in looks)
                Explode(UtilEffect.GetAttributeEffectByFxConfig(look));
            return;
        }

        foreach (var id in ConfigMgr.GetBulletConfig().GetItem(atk.ConfigId)?.effect ?? [])
        {
            if (id > 0)
                Explode(UtilEffect.GetAttributeEffectById(id));
        }

        void Explode(AttributeEffect? effect)
        {
            if (effect == null)
                return;

            effect.chaseType = eEffectChaseType.NoChaseExplode;
            UtilEffect.Place(effect, atk, null, skillId, pos, 1);
        }
    }

    /// <summary>What a hit looks like. Players can do without.</summary>
    public void CreateHit(AttributeEntity atk, AttributeEntity defense, int skillId)
    {
        if (UtilBattle.GetPVE_SkillRenderConfig(skillId) is { } looks)
        {
            if (GameSettings.IsShowHitEffect == 0 && !looks.AllShowHit)
                return;

            foreach (var look in looks.HitFxList)
                UtilEffect.CreateEffect(look, atk, defense, skillId, default, 1);
        }
        else
        {
            foreach (var id in UtilBattle.GetHitFxList(skillId) ?? [])
                UtilEffect.CreateEffect(id, atk, defense, skillId, default, 1);
        }

        if (defense is AttributeEnemy { MonsterHitEffectID: not 0 and var own })
            UtilEffect.CreateEffect(own, atk, defense, skillId, defense.PosCurrent, 1);
    }

    /// <summary>Stays for as long as the buff does.</summary>
    public AttributeEffect? CreateBuffEffect(int effectId, AttributeEntity? atk, AttributeEntity def)
    {
        if (UtilEffect.CreateEffect(effectId, atk, def, -1, default, 1) is not { } effect)
            return null;

        effect.ActionObject = def;
        effect.SetAsNotDisapear();
        return effect;
    }

    public void CreateAttackEffect(AttributeEntity atk, AttributeEntity? def, PVESkill skill) => UtilEffect.CreateAttackEffect(atk, def, skill);

    public void ShowEffectAtStartPoint(string effctName)
    {
        foreach (var point in Proxy.Map.GetStartPointListByOffSet(1))
            Stage.Current.Effect(UtilBattle.GetBattleEffectPath(effctName), point, StartPointSeconds);
    }

    public void AddAnimEffect(AttributeEntity attr, eAnimationState state, int effectId) => BattleModel.Instance.AddAnimEffect(attr, state, effectId);

    public void SetColorAutoRestore(AttributeEntity def)
    {
        if (!def.IsDelete)
            Stage.Current.Flash(def);
    }

    public void PlayCamShake(int shakeId, float delayTime)
    {
        if (!Proxy.IsGuaji())
            UtilBattle.PlayCamShake(shakeId, delayTime);
    }

    public void DelayShakeCamera(float time, float x, float z, float delay, Curve curve)
    {
        if (!Proxy.IsGuaji())
            UtilBattle.DelayShakeCamera(time, x, z, delay, curve);
    }

    /// <summary>The player has marked somebody for his towers, or takes the mark away.</summary>
    public void OnSetFire(AttributeEntity target)
    {
        if (target.IsDead)
            return;

        if (Datas.FocusID == target.ID)
        {
            ClearSetFire();
            return;
        }

        if (Proxy.IsCanSetFire)
            Datas.SetFireId(target.ID);
        Datas.FocusID = target.ID;
        Facade.ViewChannel.DispatchCSAndLua(ConstView.BattleSetFire, target.ID);
    }

    public void ClearSetFire()
    {
        Datas.ClearFireId();
        Datas.FocusID = -1;
        Facade.ViewChannel.DispatchCSAndLua(ConstView.BattleClearSetFire);
    }

    /// <summary>Pauses, and takes away all that lies and flies about.</summary>
    public void ClearBattleEffect()
    {
        mNeedClearBattleEffect = true;
        Proxy.IsPause = true;
        RunRealFrame(1, _ => ClearBattleEffectNoLogic());
    }

    public void ClearBattleEffectNoLogic()
    {
        DeleteAll(Datas.Affects);
        DeleteAll(Datas.Effects);

        static void DeleteAll(PVEAttributes<AttributeEntity> list)
        {
            var all = new AttributeEntity[list.Count];
            for (var i = 0; i < all.Length; i++)
                all[i] = list.GetIndex(i);
            foreach (var entity in all)
                BattleController.Instance.DeleteEnity(entity);
        }
    }
}
