namespace Brenk;

/// <summary>Sits on its target, hurts it from time to time, and bursts when it dies.</summary>
public sealed class PVPEntityStickyBullet : PVPEntityBullet
{
    public override eAutoIdKey IdKind => eAutoIdKey.Effect;
    protected override eEntityCategory Kind => eEntityCategory.StickyBullet;
    protected override PVPAI AI => PVPAIMgr.BulletStickyAI;

    /// <summary>Frames since it hurt last.</summary>
    public int curFrame { get; set; }

    protected override void RealLogicUpdate(PVPDatas datas)
    {
        base.RealLogicUpdate(datas);
        if (IsDeleteFun)
            return;

        // Images leave alive. What sat on one has nobody left to hurt.
        if (datas.GetRole(AttackData.DefenseId) is not { } target)
        {
            Leave();
            return;
        }

        if (target.IsDead || target.IsDeleteFun)
            BulletData!.DoExplodeNow = true;
        else
            Follow(target, datas);

        // While somebody shows off a skill, nobody else is hurt.
        if (!IsNowChanged || GetComp<PVPComDamageHost>() is not { } host || ++curFrame <= host.DamageInterval)
            return;

        curFrame = 0;
        Hurt(target, host, datas);
    }

    void Hurt(PVPEntity target, PVPComDamageHost host, PVPDatas datas)
    {
        UtilBattle.Debug($"PVPEntityStickyBullet ");
        if (SouceSkill is not { } skill || Source is not { } source || datas.GetRole(AttackData.AttackId) is not { } attacker)
            return;

        var damage = PVPDamageUtil.Damage(skill.GetDamageType(), source.PhysicalAttack, this, target, false);
        damage = PVPActionDamage.AlterDamageBySkill(skill.SkillConfigId, damage);
        PVPDamageUtil.AddDamageToEntity(attacker, target, (int)MathF.Floor(host.DamagePercent * damage), true, datas, skill, false);
    }

    /// <summary>The longer it has been there, the more its end does.</summary>
    public override float GetDamageRatio(ConfigItemCfgBullet config) =>
        config.firstHurtRate + (GetComp<PVPComDamageHost>() is { } host ? host.ExplodeDamagePercent * GetCurAddDamageLevel(host) : 0);

    public int GetCurAddDamageLevel() => GetComp<PVPComDamageHost>() is { } host ? GetCurAddDamageLevel(host) : 0;
    int GetCurAddDamageLevel(PVPComDamageHost host) => Math.Min(BulletData!.CurMoveFrames / host.ExplodeAddDamageInterval, host.MaxExplodeAddDamageCount);

    /// <summary>Whoever rises again can be given another one.</summary>
    public override void OnGotDelete()
    {
        base.OnGotDelete();
        PVPController.Instance.DatasInstance.Get(AttackData.DefenseId)?.HasStickyBullet = false;
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        curFrame = 0;
    }
}
