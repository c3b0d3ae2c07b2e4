namespace Brenk.Tests;

/// <summary>Waits for what other threads and programs do.</summary>
static class Soon
{
    // Far longer than a busy machine needs: only what never happens fails.
    static readonly TimeSpan Limit = TimeSpan.FromMinutes(1);

    public static void Is(Func<bool> condition, Func<string>? story = null) =>
        Assert.True(SpinWait.SpinUntil(condition, Limit), story?.Invoke() ?? "It never happened.");
}
