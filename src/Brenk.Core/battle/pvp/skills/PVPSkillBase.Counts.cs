namespace Brenk;

// What comes with every so-manieth cast.
public abstract partial class PVPSkillBase
{
    /// <summary>The cast calls this: what is counted, then buffs for allies, then bombs for enemies.</summary>
    void DoForCast(PVPEntity owner, PVPDatas datas) { }

    /// <summary>The cast calls this if its row has CheckAddBullet.</summary>
    void CheckAddBulletByActiveSkillConfig(PVPEntity owner, PVPDatas datas) { }

    // The hit calls these, in this order.
    public void MarkSameTarget(PVPEntity target, PVPEntityBullet bullet, bool isDodged) { }
    public void DoForAtkCountTriggerAtDodge(PVPEntityBullet bullet) { }

    /// <summary>The damage as it is then.</summary>
    public int DoForAtkCountTriggerAtDamage(PVPEntity attacker, PVPEntity target, PVPEntityBullet bullet, int damage, PVPComAttack attack, PVPDatas datas) => damage;
    public int DoForAtkCountTriggerAtDamageEnd(PVPEntity attacker, PVPEntity target, PVPEntityBullet bullet, int damage, PVPComAttack attack, PVPDatas datas) => damage;
    public void DoAddBuff(PVPEntity attacker, PVPEntity target, bool isDodged, PVPDatas datas) { }
    public void CheckAddAllyBuffByHitTarget(PVPEntity owner, PVPDatas datas) { }
    public void OnEntityDead(PVPEntity dead, PVPDatas datas) { }
}
