namespace Brenk;

/// <summary>Who holds a cell.</summary>
public sealed class PVPMapItem
{
    public const int NullId = -1;

    public int ID { get; set; } = NullId;
}
