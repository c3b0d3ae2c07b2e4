namespace Brenk;

/// <summary>Somebody asks for one general by his row. The next choice that looks for him uses it up.</summary>
public sealed class ComNeedIdTarget : ICom
{
    public const int Nobody = -1;

    public int needGeneralId { get; set; } = Nobody;

    protected override void OnDispose() => needGeneralId = Nobody;
}
