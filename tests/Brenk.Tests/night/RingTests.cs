/*
 * Checks the ring of choices by geometry and by what it does to the game. Scripts open it at a
 * stand, and the tests read the places of its cards from the scene. The ring, its cards and the
 * stands are compared as flat centres, which Overlap turns into rectangles of the size of Card.
 * Begin opens a map and lets it settle for 30 frames before anything is measured.
 */
namespace Brenk.Tests;

/// <summary>The ring of choices around a stand, in which the player calls his helpers.</summary>
[Collection(RunningGame.Collection)]
public sealed class RingTests(RunningGame game) : IDisposable
{
    static readonly Vector2 Card = new(112, 116);       // without the torn edges of its paper

    public void Dispose() => game.LeaveScreens();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void EveryChoiceIsSeenAndLeavesItsStandFree(int map)
    {
        Begin(map);
        // Places count from the middle of the screen, so a card fits if its distance from there
        // plus half its size stays within half the screen. At X = 300 the card reaches to 356.
        var half = UtilLua.GetScreenSize() / 2;
        var stands = Scenes.Find("rect_stands")!.Children.Where(child => child.Name.StartsWith("stand")).ToList();
        Assert.NotEmpty(stands);
        foreach (var place in stands)
        {
            var stand = place.Name["stand".Length..];
            game.Run($"Screens.BattlePVE:OpenRing({stand})");
            game.Step(20);
            var ring = Scenes.Find("ring")!;
            var cards = ring.Children.Where(child => child.Active && child.Name.StartsWith("choice")).Select(card => Flat(ring.LocalPosition + card.LocalPosition)).ToList();
            Assert.All(cards, card => Assert.True(Math.Abs(card.X) + Card.X / 2 <= half.X && Math.Abs(card.Y) + Card.Y / 2 <= half.Y, $"{stand}: {card}"));
            // With half the size, only the middle of the stand has to stay free: its centre must
            // be at least 56 away sideways or 58 up or down. Between cards the full size applies,
            // so they may touch but not cover each other.
            Assert.All(cards, card => Assert.False(Overlap(card, Flat(place.LocalPosition), Card / 2), $"{stand}: {card}"));
            Assert.All(cards, card => Assert.DoesNotContain(cards, other => other != card && Overlap(card, other, Card)));
        }
    }

    /// <summary>Whoever taps there once too often sends nobody home.</summary>
    [Fact]
    public void UpgradeIsNextToTheCrossAndLeavesItsPlaceFree()
    {
        Begin(3);
        // All helpers are replaced by the same one on every stand, and the coins suffice for each
        // upgrade, so the stands differ only in their place.
        game.Run("""
            for stand in pairs(Battle.towers) do Battle.Sell(stand) end
            for stand in ipairs(Battle.map.stands) do Battle.Place(1001, stand, 2) end
            Battle.coins = 9999
            """);
        for (var stand = 1; stand <= 10; stand++)
        {
            game.Run($"Screens.BattlePVE:OpenRing({stand})");
            Assert.True(Math.Abs(Scenes.Find("choice1")!.LocalPosition.X) <= Math.Abs(Scenes.Find("choice2")!.LocalPosition.X), $"{stand}");
            var upgrade = Place();
            game.Run($"Battle.Upgrade({stand}) Screens.BattlePVE:ShowRing()");
            Assert.Null(Scenes.Find("choice2"));
            // After the upgrade the ring has one choice less, and the first one means something
            // else. It must not lie where the upgrade was, or a second tap would hit it.
            Assert.False(Overlap(upgrade, Place(), Card), $"{stand}");
        }

        static Vector2 Place() => Flat(Scenes.Find("ring")!.LocalPosition + Scenes.Find("choice1")!.LocalPosition);
    }

    /// <summary>The circle shows it before the coins are gone, and once more when he has landed. The field stays where it is.</summary>
    [Fact]
    public void APlayerSeesHowFarAHelperReaches()
    {
        Begin(1);
        // A pointer resting over a card would show that card's reach, and the comparison below
        // would start from the wrong value.
        game.Input.Pointer(0, Vector2.Zero);        // over none of them
        game.Run("Screens.BattlePVE:OpenRing(5)");
        game.Step(5);
        var pot = Reach();
        var stove = Scenes.Find("choice2")!.Find("btn_choice")!;
        stove.Send("OnPointerEnter", new PointerEvent());
        game.Step();
        Assert.NotEqual(pot, Reach());

        stove.Send("OnPointerClick", new PointerEvent());
        // The circle goes with the click. Ten frames later the landing is not to be heard yet;
        // then sound and circle have to be there together within 60 frames.
        Assert.Null(Scenes.Find("NormalRange"));
        game.Step(10);
        Assert.False(IsHeard());
        game.RunUntil(() => IsHeard() && Scenes.Find("NormalRange") != null, 60);

        var camera = MainCamera.Instance.Comp.Owner;
        var before = camera.Position;
        // A swipe of 200 across the field, given straight to TouchMgr, with 20 frames after each
        // part so that a camera that follows late is noticed too.
        foreach (var (touch, x) in new[] { (TouchEventType.SwipeBegin, 300), (TouchEventType.Swipe, 500), (TouchEventType.SwipeEnd, 500) })
        {
            TouchMgr.Instance.Do(touch, new Gesture { Position = new Vector2(x, 600) });
            game.Step(20);
        }

        Assert.Equal(before, camera.Position);
    }

    void Begin(int map)
    {
        game.OpenNight(map);
        game.Step(30);
    }

    static bool IsHeard() => RunningGame.Heard.Any(name => name.StartsWith("1211"));       // or one of its variants
    static float Reach() => Scenes.Find("NormalRange")!.LocalScale.X;
    static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
    /// <summary>
    /// Both distances must be below the size. For Card, centres 100 apart in both directions
    /// overlap, while 112 sideways is just enough to be free.
    /// </summary>
    static bool Overlap(Vector2 a, Vector2 b, Vector2 size) => Math.Abs(a.X - b.X) < size.X && Math.Abs(a.Y - b.Y) < size.Y;
}
