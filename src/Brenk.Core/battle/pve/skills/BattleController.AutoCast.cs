namespace Brenk;

// What the player would do, if he lets the battle do it.
public sealed partial class BattleController
{
    const int FramesBetweenLooks = 16;
    const float Everywhere = 999_999;

    /// <summary>Once in each step.</summary>
    public void CheckAutoCastSkill()
    {
        if (!Proxy.IsAutoFight || SkillMgr.IsSkillPause)
            return;
        if (Proxy.IsGuaji() && Proxy.Now <= BattleModel.Instance.LastAutoCastTimeInGuaJiScene + Const.AUTO_CAST_IN_GUA_JI_SCENE_INTERVAL)
            return;

        CheckAutoCastActiveSkill();
        if (!Proxy.IsGuaji())
            CastArtifact();
    }

    void CheckAutoCastActiveSkill()
    {
        if (Proxy.Now - LastCheckAutoSkillFrame < FramesBetweenLooks)
            return;

        LastCheckAutoSkillFrame = Proxy.Now;
        if (!AutoCast(Datas.Towers))
            AutoCast(Datas.EmptyTowers);
    }

    /// <summary>True when that was all for now: in an idle battle one skill is cast at a time.</summary>
    static bool AutoCast<T>(PVEAttributes<T> towers) where T : AttributeEntity
    {
        for (var i = 0; i < towers.Count; i++)
        {
            if (towers.GetIndex(i) is not AttributeTower { IsCheckAutoSkill: true } tower || IsGathering(tower) || !Instance.AutoCast(tower) || !Proxy.IsGuaji())
                continue;

            BattleModel.Instance.LastAutoCastTimeInGuaJiScene = Proxy.Now;
            return true;
        }

        return false;
    }

    /// <summary>It gathers strength for a trick. Asked again, it would begin anew.</summary>
    static bool IsGathering(AttributeTower tower) => tower.CurrentSkill is PVESkill { IsActive: true } trick && trick.IsStoring();

    /// <summary>Aims the active skill of a tower and casts it, unless there is nobody to aim at.</summary>
    /// <param name="chosen">Whom the skill itself has just found; only those that are not aimed go by that.</param>
    bool AutoCast(AttributeTower tower, AttributeEntity? chosen = null)
    {
        if (!tower.IsActiveSkillValidNow() || tower.CurActiveSkill is not { } skill || FindAim(tower, skill, chosen) is not { } target)
            return false;

        switch (skill.CastType)
        {
            case eCastType.OnlySelf:
                skill.SetAttackTarget(tower);
                break;
            case eCastType.SelfAOE:
                skill.SetAttackTarget(tower);
                ActiveSkillAim.Set(tower, tower.PosCurrent);
                break;
            case eCastType.CurSelectedTarget:
                skill.SetAttackTarget(target);
                ActiveSkillAim.Set(tower, target.PosCurrent);
                break;
            case eCastType.SelectTower:
                skill.SetAttackTarget(target);
                ActiveSkillAim.Set(tower, ActiveSkillAim.ClampPos(tower.PosCurrent, skill.AttackRange, target.PosCurrent));
                break;
            case eCastType.CurSelectPos or eCastType.EightDirByPoint:
                ActiveSkillAim.Set(tower, ActiveSkillAim.ClampPos(tower.PosCurrent, skill.AttackRange, target.PosCurrent));
                break;
            default:
                ActiveSkillAim.Set(tower, target.PosCurrent);
                break;
        }

        CastActiveSkillWithFacePos(tower, skill.ActivePos);
        return true;
    }

    /// <summary>Whoever makes the cast worth while.</summary>
    static AttributeEntity? FindAim(AttributeTower tower, PVESkill skill, AttributeEntity? chosen)
    {
        var place = tower.PosCurrent;
        return skill.CastType switch
        {
            eCastType.CurSelectPos => Proxy.GetUndeadMonsterInRange(place, UtilBattle.GetAOERange(skill) + skill.AttackRange, true),
            eCastType.CurSelectedTarget => Proxy.GetUndeadMonsterInRange(place, skill.AttackRange, true),
            eCastType.OnlySelf or eCastType.SelfAOE => Proxy.GetUndeadMonsterInRange(place, skill.AttackRange, false),
            eCastType.ScrapeByDirection or eCastType.HorizontalScrape or eCastType.FanSplit or eCastType.EightDirByPoint =>
                Proxy.GetUndeadMonsterInRange(place, Everywhere, true),
            eCastType.SelectTower => UtilBattle.GetClosestTower(tower, skill, place, Everywhere, IsBusy),
            eCastType.ReselectTarget => chosen,
            _ => null,
        };
    }

    /// <summary>Whether it has a guest to attack.</summary>
    static bool IsBusy(AttributeTower tower)
    {
        if (tower.NormalSkill is not SkillAttack attack)
            return false;

        for (var i = 0; i < Datas.Attacks.Count; i++)
        {
            if (attack.IsVaildTarget(tower, Datas.Attacks.GetIndex(i)))
                return true;
        }

        return false;
    }
}
