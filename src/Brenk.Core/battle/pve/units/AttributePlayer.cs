/*
 * Equips a fighting unit with the components for targets, attacks, damage, buffs and triggers, and
 * holds the box in which it can be touched. InitAttri wraps the set-up of the base classes, which
 * also reads the configuration and adds the skills.
 */
namespace Brenk;

/// <summary>A unit that fights, on either side.</summary>
[Lua]
public abstract class AttributePlayer : AttributeSkiller
{
    static readonly Vector3 UsualSize = new(6, 4, 4);

    /// <summary>
    /// All zeros means that no size was set, and GetColliderSize then answers 6 × 4 × 4.
    /// </summary>
    Vector3 mCollierSize;

    public override Vector3? FaceDst => null;

    /// <summary>Hits also slow its own clip.</summary>
    public bool IsTakeSlowFrame { get => GetBoolData(eAttribute.IsTakeSlowFrame, true); set => SetBoolData(eAttribute.IsTakeSlowFrame, value); }
    public float colliderYOffset { get => GetBasicData(eAttribute.colliderYOffset, 0); set => SetBasicData(eAttribute.colliderYOffset, value); }
    public float SkillAnimSpeedFactor { get => GetBasicData(eAttribute.SkillAnimSpeedFactor, 1); set => SetBasicData(eAttribute.SkillAnimSpeedFactor, value); }

    /// <summary>The box that a touch has to meet.</summary>
    public Vector3 GetColliderSize() => mCollierSize == default ? UsualSize : mCollierSize;

    public void SetColliderSize(float x, float y, float z, float yOffset, float hitRadius)
    {
        mCollierSize = new Vector3(x, y, z);
        colliderYOffset = yOffset;
        HitRadius = hitRadius;
    }

    public override void InitAttri(int configId)
    {
        // Comes before the base call, so it is already there when LoadConfig runs; the components
        // below are added only afterwards.
        AddComp<ComTarget>();
        base.InitAttri(configId);
        AddComp<ComAttack>();
        AddComp<ComBeAttack>();
        AddComp<ComDamage>();
        AddComp<ComBuff>();
        AddComp<CompTrigger>();
        AddTrigger<TriggerChangeShape>();
        AddTrigger<TriggerShapeChangeBack>();
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        mCollierSize = default;
    }
}
