namespace Brenk;

// What only some of them can do.
public partial class AttributeEnemy
{
    const int FloatEffect = 540901;
    const int ForEver = 1_000_000;

    readonly Dictionary<int, int> mSkillReadyFx = [];        // effects by skill

    public void SetShapeShift(int shiftId)
    {
        if (shiftId != 0)
            Replace(new ShapeShiftData(shiftId, this));
    }

    /// <summary>Changes at once, and a buff changes it back.</summary>
    public void SetShapShiftByBuff(int shiftId)
    {
        if (shiftId == 0)
            return;

        Replace(new ShapeShiftData(shiftId, this)
        {
            ShiftTriggerType = eShapeShiftTrigger.Cd,
            LastShiftFrame = BattleModel.Instance.Now,
            ShiftTriggerCd = -1,
            ShiftDuration = ForEver,
        });
    }

    /// <summary>What an earlier shape has lent goes with it.</summary>
    void Replace(ShapeShiftData shape)
    {
        if (ShapeShift is { } last)
            last.IsInShiftShape = false;
        ShapeShift = shape;
    }

    /// <summary>Falls, but may be called back.</summary>
    public void SetAsResurrectable()
    {
        SetAsDead();
        mResurrectable = true;
    }

    public void Resurrect()
    {
        if (!mResurrectable)
            return;

        SetUndead();
        mResurrectable = false;
        BattleProxy.Instance.MustDieAgain(this);
    }

    /// <summary>Gives so much of its health to another one.</summary>
    public void InitSacrifice(AttributeEntity target, float percent)
    {
        StateSacrifice.ClearEffects(SacrificeData, BattleProxy.Instance.Datas);
        SacrificeData.Init(target, this);
        SacrificeData.hpPercernt = percent;
        if (UtilEffect.CreateEffectForAttr(FloatEffect, this) is { } effect)
        {
            effect.SetAsNotDisapear();
            SacrificeData.FloatFxId = effect.ID;
        }

        IsHurtable = false;
    }

    /// <summary>Called back to life. Whoever was giving himself up for another guest leaves him again.</summary>
    public override void SetReBornWithHp(int hp, ISkillAdpator? sourceSkill)
    {
        if (mSacrificeData is { IsOnItsWay: true } gift)
            TakeBack(gift);
        base.SetReBornWithHp(hp, sourceSkill);
        if (IsDead || !IsHandleDead)
            return;

        // His death has been seen to already. He counts again, and can fall once more.
        (IsStateDead, IsHandleDead) = (false, false);
        BattleProxy.Instance.RemoveDeadMonster(ID);
        ComAI?.ClearState();
    }

    void TakeBack(SacrificeStatus gift)
    {
        StateSacrifice.ClearEffects(gift, BattleProxy.Instance.Datas);
        gift.ClearState();
        gift.IsOnItsWay = false;
        IsHurtable = true;
        PosCurrent = PosCurrent with { Y = 0 };
        if (!gift.IsSwallowed)
            return;

        SetVisible(true);
        if (GetComp<ComForward>() is { HasLine: true } way)
            way.MoveTo(PosCurrent, way.AttackPaths.Id);
    }

    public override void Clear(BattleDatas datas)
    {
        base.Clear(datas);
        SummonData?.ClearStateFx();
        if (mSacrificeData != null)
            StateSacrifice.ClearEffects(mSacrificeData, datas);
    }

    // What can be seen of a power that is about to be used.
    public void CheckSkillReadyFx(int skillId)
    {
        if (SkillReadyFxId == 0 || mSkillReadyFx.ContainsKey(skillId) || UtilEffect.CreateEffectForAttr(SkillReadyFxId, this) is not { } effect)
            return;

        mSkillReadyFx[skillId] = effect.ID;
    }

    public void CancelSkillReadyFx(int skillId)
    {
        if (mSkillReadyFx.Remove(skillId, out var effect))
            BattleProxy.Instance.Datas.GetEntityByEffect(effect)?.ClearDisappearTime();
    }
}
