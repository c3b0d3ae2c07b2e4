/*
 * Tells for an attribute number how its buff works: by a function that acts on the owner, by a
 * maker for a buff class, or by both, as with ReverseForward. Get gives null for a number that is
 * not in the table. AddEnergy and SetEndPointHp do nothing for an owner of the wrong type, while
 * ClearSkillCD casts and would throw.
 */
using System.Collections.Frozen;

namespace Brenk;

/// <summary>The buffs that only guests, towers and the ends of the lanes know.</summary>
static class PVEBuffKinds
{
    /// <summary>
    /// An attribute may be listed once only: a second entry would throw while the class is
    /// initialised.
    /// </summary>
    static readonly FrozenDictionary<int, BuffKind> Kinds = new Dictionary<int, BuffKind>
    {
        // Skills.
        { eAttribute.AttackSpeed, new(Make: start => new BuffAttackSpeed(start)) },
        { eAttribute.CastProbability, new(Make: start => new BuffCastProbability(start)) },
        { eAttribute.InterruptSkillByHp, new(Make: start => new BuffInterruptSkillByHp(start)) },
        { eAttribute.ClearSkillCD, new((buff, owner, _) => BattleController.Instance.ClearSkillCD((AttributeEntity)owner, (int)buff.data)) },
        { eAttribute.AddEnergyByFirstActiveSkill, new(AddEnergy) },
        { eAttribute.PVEEnergy, new(AddEnergyForGood) },

        // Lanes and their ends.
        { eAttribute.ReverseForward, new((buff, owner, _) => buff.Give(owner, eAttribute.ReverseForward, 1), start => new BuffReverseForward(start)) },
        { eAttribute.EndPointProtect, new((buff, owner, _) => buff.Give(owner, eAttribute.EndPointProtect, buff.data)) },
        { eAttribute.EndPointSetHp, new(SetEndPointHp) },
        { eAttribute.EndPointShowAndHide, new(Make: start => new BuffAttributeCheckZero(start)) },

        // Looks.
        { eAttribute.PVEShapeShift, new(Make: start => new BuffShapeShift(start)) },
        { eAttribute.BuffPlayAnimNow, new(Make: start => new BuffPlayAnimNow(start)) },
    }.ToFrozenDictionary();

    public static BuffKind? Get(int attribute) => Kinds.GetValueOrDefault(attribute);

    static void AddEnergy(BuffBase buff, AttributeBase owner, IBattleData datas)
    {
        if (owner is not AttributeTower tower)
            return;

        // A percentage refers to what the first active skill needs: 25 of 80 gives 20. Without
        // such a skill it comes to 0, and nothing is added.
        var energy = buff.MathType switch
        {
            eMathType.IntType => buff.data,
            eMathType.PerType => buff.data * (tower.FirstActiveSkill?.NeedEnergy ?? 0) / 100,
            _ => 0,
        };
        if (energy > 0)
            tower.AddEnergy((int)energy);
    }

    /// <summary>
    /// Adds to the basic value, starting from 0 if there is none, so each run raises it further.
    /// </summary>
    static void AddEnergyForGood(BuffBase buff, AttributeBase owner, IBattleData datas) =>
        owner.SetBasicData(eAttribute.PVEEnergy, owner.GetBasicData(eAttribute.PVEEnergy, 0) + (float)buff.GetTargetValue(owner, eAttribute.PVEEnergy));

    static void SetEndPointHp(BuffBase buff, AttributeBase owner, IBattleData datas)
    {
        if (owner is not AttributeEndPoint end)
            return;

        // The protection is read at this moment: 3 of it and 20 in data set the health to 23.
        end.SetHp((int)(end.GetBuffValue(eAttribute.EndPointProtect) + buff.data));
        ((BattleDatas)datas).EndPointsMgr.UpdateEndPointHp(end.PathIndex);
    }
}
