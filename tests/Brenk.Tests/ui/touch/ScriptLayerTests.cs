/*
 * Checks two things that follow touches: a Lua table used as a touch layer, and the ripple shown
 * where a finger was lifted. The first test sends gestures straight to TouchMgr and compares what
 * the script noted in Heard; the second goes through pointer input and compares the events noted
 * in Told. Both lists are Lua globals that C# reads back afterwards.
 */
namespace Brenk.Tests;

/// <summary>Scripts that hear what fingers do, and the ripple that follows every touch.</summary>
[Collection(RunningGame.Collection)]
public class ScriptLayerTests(RunningGame game)
{
    /// <summary>
    /// Tap returns true and so takes the touch, while Drag returns nothing and lets it pass.
    /// DragEnd is a string, to show that an entry which can't be called is passed over.
    /// </summary>
    const string Script = """
        Heard = {}
        local function note(...) Heard[#Heard + 1] = table.concat({ ... }, ' ') return true end
        local module = { OnTap = function(self, thing) return note('tap', thing.Name) end,
          Drag = function(self, thing, at, way) note('drag', tostring(at), tostring(way)) end, DragEnd = 'no function' }
        Layer = Brenk.UtilLua.CreateTouchLayer(9005, module)
        Brenk.UtilLua.AddTouchLayer(Layer)
        """;

    [Fact]
    public void TheirTablesAreAskedAboutThingsOfTheScene()
    {
        game.Run(Script);
        var taken = 0;
        NotifyHandler<int> onTaken = (_, code) => taken = code;
        Facade.TouchChannel.AddListener(9005, onTaken);

        var stone = new SceneObject("stone");
        // None of these four is taken: a tap on nothing isn't passed on, TouchStart has no
        // function, DragEnd is no function, and Drag is heard but doesn't return true.
        Touch(TouchEventType.Tap, null);
        Touch(TouchEventType.TouchStart, stone);
        Touch(TouchEventType.DragEnd, stone);
        Touch(TouchEventType.Drag, stone);
        Assert.Equal(0, taken);
        Touch(TouchEventType.Tap, stone);
        Assert.Equal(TouchEventType.Tap, taken);

        game.Run("Brenk.UtilLua.RemoveTouchLayer(Layer)");
        Touch(TouchEventType.Tap, stone);
        // One tap, though two hit the stone: the second came after the layer was removed.
        Assert.Equal(["drag (3, 4, 0) (1, 2, 0)", "tap stone"], LuaMgr.Instance.GetTable("Heard")!.ToArray());
        Facade.TouchChannel.RemoveListener(9005, onTaken);
        stone.Destroy();
    }

    static void Touch(int code, SceneObject? picked) =>
        TouchMgr.Instance.Do(code, new Gesture { Position = new Vector2(3, 4), Delta = new Vector2(1, 2), Picked = picked });

    [Fact]
    public void ARippleSpreadsWhereTheFingerWas()
    {
        game.Run("Told = {} for _, name in ipairs { 'PLAY_TOUCH_EFFECT', 'SECOND_FINGER_UP' } do OnView(name, function(at) table.insert(Told, name .. at.x) end) end");
        LetGo(button: 1);
        game.Step(5);
        Assert.Null(Ripple());

        LetGo(button: 0);
        game.RunUntil(() => Ripple() is { Children.Count: 1 });
        Assert.Equal(new Vector2(40, 30), Ripple()!.Rect!.AnchoredPosition, (a, b) => Vector2.Distance(a, b) < 0.01f);
        // After 0.4 seconds' worth of frames the ripple must have removed itself.
        game.Step((int)(0.4f * Clock.TargetRate));
        Assert.Null(Ripple());
        // Nothing from button 1 is in the list, and the finger's event comes before the effect's.
        Assert.Equal(["SECOND_FINGER_UP40", "PLAY_TOUCH_EFFECT40"], LuaMgr.Instance.GetTable("Told")!.ToArray());
    }

    void LetGo(int button)
    {
        game.Input.Pointer(0, new Vector2(40, 30));
        game.Input.Button(0, button, true);
        game.Step();
        game.Input.Button(0, button, false);
        game.Step();
    }

    static SceneObject? Ripple() => Scenes.Find(nameof(GlobalUITouchItem));
}
