namespace Brenk;

public readonly record struct MissTextData(Vector3 ShowPos) : UIPoolableData;

/// <summary>Says that a hit has missed.</summary>
public class MissText : RisingText<MissTextData>
{
    protected override string MainAsset => "Battle/UI/MissText.tmpl";
    protected override Vector3 ShowPos => Data.ShowPos;
}

/// <summary>Says that a hit did nothing to somebody.</summary>
public sealed class InvinsibleText : MissText
{
    protected override string MainAsset => "Battle/UI/InvinsibleText.tmpl";
}
