namespace Brenk;

/// <summary>A bullet has struck somebody: bombs that hang on him count it.</summary>
public sealed class TriggerGotHit : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas)
    {
        if (en.GetComp<ComHitBomb>() is { Attack: { } attack } bombs)
            bombs.OnGotHit(attack, (PVPEntity)en);
    }
}

/// <summary>The health of a general has changed: skills may answer.</summary>
public sealed class TriggerCastHpChangeSkill : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas) { }
}
