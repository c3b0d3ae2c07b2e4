namespace Brenk;

/// <summary>An attack on its way: who, with what, on whom.</summary>
public class ComAttack : ICom
{
    readonly List<AttributeEntity> mDamageList = [];
    EntityRef<AttributeEntity> mAttack;
    EntityRef<AttributeEntity> mSelectDefense;

    public int SkillId { get; set; }
    public AttributeEntity? Attack { get => mAttack.Value; set => mAttack = new(value); }
    public AttributeEntity? SelectDefense { get => mSelectDefense.Value; set => mSelectDefense = new(value); }

    /// <summary>Multiplies the damage of attacks on several.</summary>
    public int MultiAttackFactor { get; private set; } = 1;
    public void SetMultipleAttackFactor(int n) => MultiAttackFactor = n;

    /// <summary>Frames that whoever was hit still flinches.</summary>
    public int HurtFrame { get; private set; }
    public void SetHurtFrame(int frame) => HurtFrame = frame;

    /// <summary>The hit pushes.</summary>
    public bool IsKnockValid { get; set; }

    /// <summary>Who is to be hurt next.</summary>
    public List<AttributeEntity> GetDamageList() => mDamageList;

    public void AddDamageTarget(AttributeEntity? entity)
    {
        if (entity == null)
            Logger.LogInfo("error damage target is null ");
        else
            mDamageList.Add(entity);
    }

    public void Clear() => mDamageList.Clear();

    public void SetNormalAttack(AttributeEntity attack, AttributeEntity? def)
    {
        Attack = attack;
        SelectDefense = def;
    }

    protected override void OnDispose()
    {
        mDamageList.Clear();
        mAttack = default;
        mSelectDefense = default;
        SkillId = 0;
        MultiAttackFactor = 1;
        HurtFrame = 0;
        IsKnockValid = false;
    }
}
