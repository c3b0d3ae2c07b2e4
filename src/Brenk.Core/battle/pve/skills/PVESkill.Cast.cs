namespace Brenk;

// What happens in a cast.
public abstract partial class PVESkill
{
    /// <summary>Birth points of the map beside which it is cast, each once.</summary>
    public List<int> Points { get; } = [];

    public override int GetRealProbability() => throw new NotImplementedException();
    public bool IsVaildProbalility(int value) => GetRealProbability() >= value;

    /// <summary>Whether the time, the energy and the owner allow a cast.</summary>
    public bool IsVaildCast(AttributeEntity owner, BattleDatas datas) => throw new NotImplementedException();

    /// <summary>The same, the dice and a target besides. With −100 nobody asks the dice.</summary>
    public virtual bool TryCastCheck(AttributeEntity owner, BattleDatas data, int ran) => throw new NotImplementedException();

    /// <summary>Chooses whom it meets; false: nobody.</summary>
    public virtual bool SelectTarget(AttributeEntity owner, BattleDatas datas) => false;

    /// <summary>Whether the chosen targets still stand.</summary>
    public virtual bool IsVaildTarget(AttributeEntity owner, BattleDatas datas) => false;

    /// <summary>Whether the owner faces its target.</summary>
    public virtual bool IsVaildTarget(AttributeEntity owner) => throw new NotImplementedException();
    public bool IsVaildTarget(AttributeEntity owner, AttributeEntity? target) => throw new NotImplementedException();
    public virtual bool IsVaildRange(AttributeEntity owner, AttributeEntity? target) => throw new NotImplementedException();

    /// <summary>Lets the owner turn to its target.</summary>
    public virtual void SetOrientation(AttributeEntity owner) => throw new NotImplementedException();

    /// <summary>One frame: begins, gathers strength or goes on.</summary>
    public virtual void Execute(AttributeEntity owner, BattleDatas datas) => throw new NotImplementedException();

    /// <summary>Casts now.</summary>
    public void DoCastSkill(AttributeEntity owner, BattleDatas datas) => throw new NotImplementedException();

    public virtual void CastBefore(AttributeEntity owner, BattleDatas datas) => throw new NotImplementedException();

    /// <summary>What every cast brings. Kinds call it first and then do their own work.</summary>
    public virtual bool Cast(AttributeEntity owner, BattleDatas datas) => throw new NotImplementedException();
    public virtual void CastAfter(AttributeEntity owner, BattleDatas datas) => throw new NotImplementedException();

    /// <summary>One more frame of a cast, for kinds that go on.</summary>
    public virtual void ExecuteCasting(AttributeEntity owner, BattleDatas datas) { }
    public virtual void Casting(AttributeEntity owner, BattleDatas datas) { }

    public virtual void ChangeAnimation(AttributeEntity owner) => throw new NotImplementedException();

    /// <summary>The cast is over; the waiting begins.</summary>
    public virtual void Clear(AttributeEntity owner, BattleDatas datas) => throw new NotImplementedException();
}
