namespace Brenk;

/// <summary>What a buff has to say, over somebody of that side.</summary>
public readonly record struct BuffAttriData(BuffTipData TipData, Vector3 ShowPos, int BattleSide) : UIPoolableData;
