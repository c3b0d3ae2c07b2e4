namespace Brenk;

/// <summary>The line to the game server. There is no server to call yet, so it is never connected.</summary>
public sealed class CompNetwork : SComponent
{
    /// <summary>The player as the server knows him; 0 until it has named him.</summary>
    public ulong pid { get; private set; }

    public bool IsConnect() => false;

    protected override void OnDispose() => pid = 0;
}
