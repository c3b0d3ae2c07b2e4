namespace Brenk;

/// <summary>Of which kind of general its owner needs somebody. The next choice of targets reads and forgets it.</summary>
public sealed class ComNeedIdTarget : ICom
{
    public const int Nobody = -1;

    public int needGeneralId { get; set; } = Nobody;
    protected override void OnDispose() => needGeneralId = Nobody;
}
