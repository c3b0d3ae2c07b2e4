/*
 * Maps attributes to what their buffs do to a general: either work done when the buff counts, or a
 * Make that builds the buff object, often a BuffWithChange that calls a method here with isOn true
 * and later with false. Get is the lookup. Hurt, BeginEffect and EndEffect serve buffs outside
 * that table: damage goes on to PVPDamageUtil, and what BeginEffect returns is what EndEffect
 * takes back. Energy and damage sharing change the state of a whole side in PVPDatas.
 */
using System.Collections.Frozen;

namespace Brenk;

/// <summary>What buffs do to generals that they do to no guest.</summary>
public static class PVPBuffKinds
{
    /// <summary>
    /// Has to stand before Kinds: static fields are filled in the order of the text, and Kinds
    /// would otherwise store null here.
    /// </summary>
    static readonly BuffWork LendsNothing = (_, _, _) => { };

    static readonly FrozenDictionary<int, BuffKind> Kinds = new Dictionary<int, BuffKind>
    {
        // Where he goes.
        { eAttribute.FearTime, new(Make: start => new BuffWithChange(start, FleeElsewhere)) },
        { eAttribute.Charmed, new(Make: start => new BuffWithChange(start, ChooseAgain)) },

        // His skills, and the energy of his side.
        { eAttribute.ChangeSkillList, new(Make: start => new BuffChangeSkillList(start)) },
        { eAttribute.DecreaseActiveSkillCD, new((buff, owner, _) => ((PVPEntity)owner).SkillData?.ActiveSkill?.DecreaseCD(buff.data, (PVPEntity)owner)) },
        { eAttribute.ResetActiveSkillCD, new((_, owner, _) => ((PVPEntity)owner).SkillData?.ResetActiveSkillCD((PVPEntity)owner)) },
        { eAttribute.PVPActiveSkillEnergy, new(LendsNothing, start => new BuffWithChange(start, ChangeEnergy)) },
        { eAttribute.PVPActiveSkillEnergyRate, new(LendsNothing, start => new BuffWithChange(start, ChangeEnergyRate)) },

        // Health.
        { eAttribute.AddHP, new(AddHp) },
        { eAttribute.ShareDamageRate, new(Make: start => new BuffWithChange(start, ShareDamage)) },

        // Looks.
        { eAttribute.ChangeModel, new(Make: start => new BuffChangeModel(start)) },
        { eAttribute.StopAnimation, new(Make: start => new BuffWithChange(start, (_, owner, _, _) => PVPRenderCtrl.Instance.RefeshHeroPauseStateSingle(owner))) },
    }.ToFrozenDictionary();

    public static BuffKind? Get(int attribute) => Kinds.GetValueOrDefault(attribute);

    static void AddHp(BuffBase buff, AttributeBase owner, IBattleData datas)
    {
        if (buff.SourceAttr is not PVPEntity source)
            return;

        UtilBattle.Debug($"[DoDamage] AddCalc");
        owner.GetComp<PVPComAttack>()?.AttackId = source.ID;
        // The amount is cut to a whole number: 12.9 counts as 12.
        PVPDamageUtil.Instance.Note(source, (PVPEntity)owner, (int)buff.data, buff.SourceSkill, false);
    }

    /// <summary>
    /// isOn is not read: he gets a new place to run to when the fear comes, and again when it goes.
    /// </summary>
    static void FleeElsewhere(Buff buff, PVPEntity owner, PVPDatas datas, bool isOn)
    {
        owner.FearData?.InitFearCenter(owner);
        owner.FearData?.RandomTargetPos(owner.FearRadius);
    }

    /// <summary>
    /// Clears the target both times, so one chosen under the charm is not kept after it.
    /// </summary>
    static void ChooseAgain(Buff buff, PVPEntity owner, PVPDatas datas, bool isOn)
    {
        if (owner.TargetData is { } target)
            target.MoveTargetId = 0;
    }

    static void ChangeEnergy(Buff buff, PVPEntity owner, PVPDatas datas, bool isOn)
    {
        // Cut toward zero before the sign is turned, so both ways match: 2.7 gives 2 and later
        // takes 2.
        var energy = isOn ? (int)buff.data : -(int)buff.data;
        if (owner.Side == eBattleSide.Defense)
            datas.AddEnergyForDefSide(energy);
        else
            datas.AddEnergyForAtkSide(energy);
    }

    /// <summary>
    /// A rate of 0.2 is passed as 1.2 both times; isOn alone tells coming from going.
    /// </summary>
    static void ChangeEnergyRate(Buff buff, PVPEntity owner, PVPDatas datas, bool isOn) => datas.ChangeEnergyRate(owner.Side, buff.data + 1, isOn);

    /// <summary>The last one to begin takes his part, until the last of his buffs ends. When an older one ends, that one goes on.</summary>
    static void ShareDamage(Buff buff, PVPEntity owner, PVPDatas datas, bool isOn)
    {
        var side = (int)owner.Side;
        if (!isOn && (datas.DictCurrent.TryGet(side) != owner || owner.ShareDamageRate > 0))
            return;

        // The old entry goes first, whoever holds it: a side has one place, and Add would meet a
        // taken key.
        datas.DictCurrent.Remove(side);
        if (isOn)
            datas.DictCurrent.Add(side, owner);
    }

    public static void Hurt(PVPEntity owner, int damage, BuffBase buff, PVPDatas datas)
    {
        if (buff.SourceAttr is not PVPEntity source)
            return;

        UtilBattle.Debug($"[BuffBase] CalDamage");
        // Taken before the damage, so that a hit on somebody already dead is not counted as
        // another kill.
        var (wasDead, hit) = (owner.IsDead, owner.GetComp<PVPComAttack>());
        // Raised only while the damage is dealt, and only for more than 0.
        if (hit != null)
            hit.IsFromBuff = damage > 0;
        PVPDamageUtil.AddDamageToEntity(source, owner, damage, buff.IsShowUI, datas, buff.SourceSkill, source.ID == owner.ID);
        if (hit != null)
            hit.IsFromBuff = false;
        if (!wasDead && owner.IsDead)
            PVPController.Instance.AddKill(source, owner);
    }

    public static bool IsProof(PVPEntity target, int attribute) => false;

    public static AttributeBase? BeginEffect(Buff buff, PVPEntity owner)
    {
        var skill = buff.SourceSkill as PVPSkillBase;
        if (!PVPController.IsRender)
            return null;
        if (!buff.IsEffectTakeTurn)
            return PVPController.Instance.CreateBuffEffect(buff.BuffConfig.effect, owner, owner, skill);

        (owner as PVPEntityRole)?.AddBuffEffect(buff.BuffConfig.effect, owner, owner, skill);
        return null;
    }

    /// <summary>
    /// A buff whose effect takes turns got null from BeginEffect, so only the first branch works
    /// for it; for the others only the last line does.
    /// </summary>
    public static void EndEffect(Buff buff, PVPEntity owner, AttributeBase? effect)
    {
        if (buff.IsEffectTakeTurn && PVPController.IsRender)
            (owner as PVPEntityRole)?.RemoveBuffEffect(buff.BuffConfig.effect);
        (effect as PVPEntityEffect)?.SetDelayAndDisappear(0, 0, owner.Now);
    }

    public static void ChangeShape(PVPEntity owner) =>
        owner.HandleRenderEvent(ConstRenderEvent.OnChangeShape, new RenderEventChangeShapeData($"{owner.SheepData?.ModelId}"));
}
