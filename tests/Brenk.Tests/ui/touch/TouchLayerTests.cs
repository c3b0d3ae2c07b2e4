/*
 * Checks in which order touch layers are asked and what ends the asking. Listen adds a layer that
 * notes its key, Touch sends one TouchStart and returns the notes, and OnTaken adds a note when
 * the channel reports that the First layer took it. TouchMgr and the channel outlive a test, so
 * Dispose removes both layers and the listener.
 */
namespace Brenk.Tests;

/// <summary>Who hears of what fingers do on the world.</summary>
[Collection(RunningGame.Collection)]
public sealed class TouchLayerTests : IDisposable
{
    const int First = 9001, Second = 80001;

    readonly List<string> mHeard = [];

    static TouchMgr Touches => TouchMgr.Instance;

    public TouchLayerTests(RunningGame game)
    {
        game.Step();
        Facade.TouchChannel.AddListener<int>(First, OnTaken);
    }

    public void Dispose()
    {
        Facade.TouchChannel.RemoveListener<int>(First, OnTaken);
        Touches.RemoveLayer(First);
        Touches.RemoveLayer(Second);
    }

    void OnTaken(int key, int code) => mHeard.Add($"taken {code}");

    void Listen(int key, bool takes, Action? also = null) => Touches.AddEvent(key, TouchEventType.TouchStart, _ =>
    {
        // Noted before the extra action runs, so a layer that throws still shows up.
        mHeard.Add($"{key}");
        also?.Invoke();
        return takes;
    });

    string Touch()
    {
        mHeard.Clear();
        Touches.Do(TouchEventType.TouchStart, new Gesture());
        return string.Join(' ', mHeard);
    }

    [Fact]
    public void SmallerKeysComeFirstUntilOneTakesIt()
    {
        Listen(Second, takes: true);
        Listen(First, takes: false);
        Assert.Equal($"{First} {Second}", Touch());

        // Adding the same key and event again replaces the handler; otherwise First would be noted
        // twice.
        Listen(First, takes: true);
        Assert.Equal($"{First} taken 2", Touch());

        Touches.SetTouchEnabled(false);
        Assert.Equal("", Touch());
        Touches.SetTouchEnabled(true);
    }

    [Fact]
    public void LayersMayGoWhileOthersAreAskedAndMistakesEndOneTouch()
    {
        Listen(First, takes: false, also: () => Touches.RemoveLayer(Second));
        Listen(Second, takes: true);
        Assert.Equal($"{First}", Touch());

        // The exception stays inside Do, but Second isn't asked for this touch. Once First is
        // gone, Second hears the next one.
        Listen(First, takes: false, also: () => throw new InvalidOperationException("a mistake"));
        Listen(Second, takes: true);
        Assert.Equal($"{First}", Touch());
        Touches.RemoveLayer(First);
        Assert.Equal($"{Second}", Touch());
    }
}
