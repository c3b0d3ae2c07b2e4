/*
 * Sends copies of the caster onto the field for a limited time. Cast works out one Plan, makes
 * Count clones from it and then buffs the caster himself. AddClone enters each one through
 * PVPController, fetches it back by id from the delayed entities, and then gives it looks, skills,
 * attributes and a PVPComClone that holds its maker and its lifetime. The attributes are copied
 * whole from the maker first, and the plan's attack and health are written over them afterwards.
 */
namespace Brenk;

/// <summary>Images of himself fight beside him for a while.</summary>
public sealed class PVPSkillCloneSelf(int configId) : PVPSkillBase(configId)
{
    const int ConfigLen = 5;

    readonly record struct Plan(int Attack, long Hp, float Seconds, int Delay, int AppearFx, int DeleteFx);

    public override void Cast(PVPEntity owner, PVPDatas datas)
    {
        base.Cast(owner, datas);

        // Images make no images: they would fill the field.
        if (owner is not PVPEntityRole maker || owner is PVPEntityClone)
            return;

        var plan = MakePlan(maker);
        for (var i = 0; i < Count; i++)
            AddClone(maker, plan, datas);
        BuffMgr.AddBuffBySkillBefore(SkillConfigId, owner, owner, this, datas);
    }

    Plan MakePlan(PVPEntityRole maker)
    {
        var attack = (int)maker.GetBasicData(eAttribute.PhysicalAttack, 0);
        // With fewer than five numbers the clone gets full attack, the maker's present health and
        // five seconds, with no delay or effects.
        if (Row.cdPoint is not { Count: >= ConfigLen } numbers)
        {
            Logger.LogError($"分身技能的cdPoint字段没有配置克隆体需要的数据，需要列表长度 {ConfigLen}");
            return new Plan(attack, maker.Hp, ConfigLen, 0, 0, 0);
        }

        // Shares are percentages: 30 of a maximum of 5000 gives 1500. The floor of 1 keeps a tiny
        // share from rounding down to no health.
        var hp = Math.Max(1, (long)(numbers[1] / 100f * maker.GetBasicData(eAttribute.MaxHp, 0)));
        return new Plan((int)(numbers[0] / 100f * attack), hp, numbers[2], UtilBattle.GetFrameByTime(numbers[3]), numbers[4], numbers.Count > ConfigLen ? numbers[5] : 0);
    }

    void AddClone(PVPEntityRole maker, in Plan plan, PVPDatas datas)
    {
        // AddGenerals gets ints, so larger values are capped here; SetHp later sets the plan's
        // uncapped number.
        var (hp, maxHp) = ((int)Math.Min(plan.Hp, int.MaxValue), (int)Math.Min(maker.MaxHp, int.MaxValue));
        var id = PVPController.Instance.AddGenerals(maker.PosIndex, (int)maker.Side, plan.Attack, 0, 0, 0, 0, 0, hp, maxHp, plan.Delay,
            (int)maker.DamageType, (int)ePVPEntityType.Clone, maker.GetCamp(), (int)maker.GetBasicData(eAttribute.Level, 0));
        if (datas.GetEntityByDelay(id) is not PVPEntityRole clone)
            return;

        clone.BaseData.Path = maker.BaseData.Path;
        clone.BaseData.Icon = maker.BaseData.Icon;
        clone.BaseData.CopyDecorationAndWeapon(maker.BaseData);
        clone.SetInitPos(PVPController.Instance.GetRolePos(maker));
        GiveSkills(maker, clone);
        maker.CheckAndAddComp<PVPComClone>();
        maker.AddCloneEntity(clone);
        if (plan.AppearFx != 0)
            PVPController.Instance.CreateFxAtPosById(maker, clone.BaseData.Position, plan.AppearFx, this);

        clone.GetBasicData()!.CopyFrom(maker.GetBasicData()!);
        // It has to follow CopyFrom, which would otherwise bring back the maker's own attack.
        clone.SetBaseData(plan.Attack, eAttribute.PhysicalAttack);
        clone.SetHp(plan.Hp);
        clone.Now = maker.Now;
        clone.EntranceNow = PVPController.EntranceFrame - UtilBattle.GetFrameByTime(ConfigMgr.GetConfig<ConfigOther>().GetFloat("CLONE_MOVE_FORWARD_TIME"));

        var own = clone.CheckAndAddComp<PVPComClone>();
        own.CloneParent = maker;
        own.CloneLifeTime = UtilBattle.GetFrameByTime(plan.Seconds);
        own.DeleteFx = plan.DeleteFx;
        foreach (var buff in Row.buffArr ?? [])
            BuffMgr.AddBuff(buff, maker, clone, this, datas);
    }

    static void GiveSkills(PVPEntityRole maker, PVPEntityRole clone)
    {
        clone.SearchTargetRange = maker.SearchTargetRange;
        if (maker.NormalSkill is { } blow)
            clone.SkillData!.AddSkillByID(blow.SkillConfigId, clone);
        foreach (var skill in maker.SkillData!.ProbabilitySkillList ?? [])
            clone.SkillData!.AddSkillByID(skill.SkillConfigId, clone);
    }
}
