namespace Brenk;

/// <summary>Remembers which of its attributes have changed, until the view or the entity itself asks.</summary>
public sealed class ComAttributeState : ComUpdateBase
{
    static readonly int[] RecordState = [eAttribute.HP, eAttribute.AttackSpeed, eAttribute.PVPAttackSpeed];

    readonly bool[] mChanged = new bool[RecordState.Length];

    public void RecordChangedState(int type)
    {
        var index = Array.IndexOf(RecordState, type);
        if (index >= 0)
            mChanged[index] = true;
    }

    /// <summary>Tells of each change once.</summary>
    public bool IsChanged(int type)
    {
        var index = Array.IndexOf(RecordState, type);
        if (index < 0 || !mChanged[index])
            return false;

        mChanged[index] = false;
        return true;
    }

    public override void Update(AttributeBase data, int now, IBattleData datas)
    {
        if (IsChanged(eAttribute.PVPAttackSpeed))
            data.OnAttackSpeedChange();
    }

    public void Clear() => Array.Clear(mChanged);

    protected override void OnDispose() => Clear();
}
