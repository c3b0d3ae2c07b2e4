namespace Brenk;

/// <summary>Keeps an entity standing until a certain frame.</summary>
public sealed class ComDelayIdle : ICom
{
    const int Never = -1;

    public int AfterFrame { get; set; } = Never;

    public bool IsStand(int now) => AfterFrame > 0 && now < AfterFrame;

    protected override void OnDispose() => AfterFrame = Never;
}
