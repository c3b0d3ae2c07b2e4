/*
 * Exposes the tower's fighting figures and its ice as properties over the attribute data. Some
 * setters write the basic value and others the buff value, so check which one a property uses
 * before changing it.
 */
namespace Brenk;

public partial class AttributeTower
{
    public float CritGrowRatio { get => (float)GetBasicAddBuffData(eAttribute.AddCritFactor); set => SetBasicData(eAttribute.AddCritFactor, value); }
    public override float GetCritGrowRatio() => CritGrowRatio;
    public float ExtraDamage { get => (float)GetBasicAddBuffData(eAttribute.ExtraDamage); set => SetBasicData(eAttribute.ExtraDamage, value); }
    public virtual float ExtraAOERange { get => (float)GetBasicAddBuffData(eAttribute.AOERange); set => SetBuffData(eAttribute.AOERange, value); }
    public virtual int ExtraCastProbability { get => (int)GetBuffValue(eAttribute.CastProbability); set => SetBuffData(eAttribute.CastProbability, value); }

    /// <summary>The chance of its talents, in a hundred.</summary>
    public int TalentCastProbablity { get => mTalentCastProbablity + ExtraCastProbability; set => mTalentCastProbablity = value; }
    int mTalentCastProbablity = 10;

    /// <summary>Taps until the ice is gone.</summary>
    public int FrozenClickCount
    {
        get => (int)GetBuffValue(eAttribute.Frozen);
        set
        {
            SetBuffData(eAttribute.Frozen, value);
            // The count lives among the buff values, so the attributes are worked out again after
            // each change.
            CalAttribute();
        }
    }

    public override bool IsThawed => base.IsThawed || FrozenClickCount == 0;
    public bool IsFrozenCanClick => IsCanTrriger(eAttribute.FrozenTouch);
    public float LastClickFrozeTime { get; set; }
}
