namespace Brenk;

// Skills that differ only in what they send at their targets.

/// <summary>The usual one: a bullet for each target.</summary>
public sealed class PVPSkillAttack(int configId) : PVPSkillBase(configId)
{
    public override void CreateEvent()
    {
        base.CreateEvent();
        var type = ConfigMgr.GetBulletConfig().GetItem(Row.buttleId)?.bulletType ?? 0;
        Process.AddEvent(new PVPEventCreateBullet(Row.buttleId, type < 2 ? ePVPBulletType.Attack : (ePVPBulletType)type, GetMainBulletHangPoint()));
    }
}

public sealed class PVPSkillHeal(int configId) : PVPSkillBase(configId)
{
    public override void CreateEvent()
    {
        base.CreateEvent();
        Process.AddEvent(new PVPEventCreateBullet(Row.buttleId, ePVPBulletType.Heal, GetMainBulletHangPoint()));
    }
}

/// <summary>One volley after the other.</summary>
public sealed class PVPSkillMultipleAttack(int configId) : PVPSkillBase(configId)
{
    public override void CreateEvent()
    {
        base.CreateEvent();
        Process.AddEvent(new PVPEventMultipleBullet(Row.buttleId, ePVPBulletType.Attack, GetMainBulletRenderData()?.Point ?? ShotPoint));
    }
}

/// <summary>The last thing that he does: the more health he has had, the worse.</summary>
public sealed class PVPDieSkillSelfExplode(int configId) : PVPSkillBase(configId)
{
    public override void CreateEvent()
    {
        base.CreateEvent();
        Process.AddEvent(new PVPEventSelfExplode(Row.buttleId, GetMainBulletRenderData()?.Point ?? ShotPoint));
    }
}

/// <summary>One missile after the other, at each target once.</summary>
public class PVPSkillMissileAttack(int configId) : PVPSkillBase(configId)
{
    public override void CreateEvent()
    {
        base.CreateEvent();
        Process.AddEvent(new PVPEventCreateMissileBullet(Row.buttleId, ePVPBulletType.MissileAttack, GetMainBulletHangPoint(), Row.attackInterval));
    }

    /// <summary>Fills the second list with the targets, one for each shot.</summary>
    public virtual void ChooseShots(List<int> targets, List<int> shots)
    {
        for (var i = 0; i < targets.Count; i++)
        {
            var other = PVPRndUtil.RangeIncludeEnd(0, targets.Count - 1);
            (targets[i], targets[other]) = (targets[other], targets[i]);
        }

        shots.Clear();
        shots.AddRange(targets);
    }
}

/// <summary>So many missiles, each at anybody.</summary>
public sealed class PVPSkillMissileAttackFixBulletCount(int configId) : PVPSkillMissileAttack(configId)
{
    public override void ChooseShots(List<int> targets, List<int> shots) => ChooseRandomTargets(targets, shots);
}
