namespace Brenk;

/// <summary>Lets something happen to its owner or his side when it comes, and again when it goes.</summary>
public sealed class BuffWithChange(BuffStart start, Action<Buff, PVPEntity, PVPDatas, bool> change) : BuffBase(start)
{
    bool mIsOn;

    public override void AddCalc(AttributeBase entity, IBattleData datas)
    {
        base.AddCalc(entity, datas);
        mIsOn = true;
        change(this, (PVPEntity)entity, (PVPDatas)datas, true);
    }

    public override void RemoveCalc(AttributeBase entity, IBattleData datas)
    {
        base.RemoveCalc(entity, datas);

        // One that works again and again may end before its first time.
        if (mIsOn)
            change(this, (PVPEntity)entity, (PVPDatas)datas, false);
        mIsOn = false;
    }
}

/// <summary>Another model.</summary>
public sealed class BuffChangeModel(BuffStart start) : BuffBase(start)
{
    protected override void OnEnter(AttributeBase entity, IBattleData datas)
    {
        base.OnEnter(entity, datas);
        ((PVPEntity)entity).HandleRenderEvent(ConstRenderEvent.OnChangeShape, new RenderEventChangeShapeData(BuffConfig.animName ?? "", this));
    }

    protected override void OnExit(AttributeBase entity, IBattleData datas)
    {
        base.OnExit(entity, datas);
        ((PVPEntity)entity).HandleRenderEvent(ConstRenderEvent.RecoverShape, this);
    }
}

/// <summary>Other skills; afterwards he has his own again.</summary>
public sealed class BuffChangeSkillList(BuffStart start) : BuffBase(start)
{
    List<(eSkillTriggerType Type, PVPSkillBase Skill)> mOwn = [];

    /// <summary>Another one that has changed them once more.</summary>
    BuffChangeSkillList? mNext;

    protected override void OnEnter(AttributeBase entity, IBattleData datas)
    {
        base.OnEnter(entity, datas);
        var owner = (PVPEntity)entity;
        if (owner.SkillData is not { } skills)
            return;

        foreach (var buff in owner.GetBuff()!.Buffs)
        {
            if (buff is BuffChangeSkillList { State: BuffState.Enter, mNext: not { State: BuffState.Enter } } before && before != this)
                before.mNext = this;
        }

        foreach (var (type, list) in skills.AllSkills)
            mOwn.AddRange(list.Select(skill => (type, skill)));
        skills.LastCastSkill = skills.SkillCurrent;
        skills.AllSkills.Clear();
        foreach (var id in BuffConfig.listInt ?? [])
            skills.AddSkillByID(id, owner);
    }

    protected override void OnExit(AttributeBase entity, IBattleData datas)
    {
        base.OnExit(entity, datas);
        if (((PVPEntity)entity).SkillData is not { } skills)
            return;

        // The last one to end gives him his own.
        if (mNext is { State: BuffState.Enter })
        {
            (mNext.mOwn, mOwn) = (mOwn, []);
            return;
        }

        skills.AllSkills.Clear();
        foreach (var (type, skill) in mOwn)
            skills.AddSkill(type, skill);
        mOwn.Clear();

        // Their owner may have become faster or slower meanwhile.
        skills.RefreshAttackSpeed();

        // A cast of the others is broken off, or he would wait for its end for ever.
        skills.SkillCurrent = skills.LastCastSkill = null;
    }
}
