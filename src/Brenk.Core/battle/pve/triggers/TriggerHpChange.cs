namespace Brenk;

/// <summary>Somebody's health has changed, which may end his time as a sheep.</summary>
public sealed class TriggerHpChange : IBattleTrigger
{
    const int HitsToTurnBack = 2;

    public void Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas)
    {
        if (en.GetComp<ComSheep>() is not { IsHitTurnBack: true } sheep)
            return;

        if (sheep.HitCount >= HitsToTurnBack)
            sheep.StateEndFrame = BattleModel.Instance.Now;
        sheep.HitCount++;
    }
}
