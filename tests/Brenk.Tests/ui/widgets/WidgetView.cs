/*
 * Builds a set of widgets under one root on the topmost canvas and hands them to a ComViewLoader,
 * so that test scripts can work on them by name. The constructor keeps a strict order: the objects
 * are made, the Lua table V exists before the loader takes it, the names are added before
 * LoadWidget, and L is read from V last. Functions made by Hear gather words in the Lua global
 * Heard, which the method Heard reads and empties. Dispose takes the loader and then the root
 * away.
 */
namespace Brenk.Tests;

/// <summary>
/// A view with a widget of each kind, above everything else. Scripts reach it as the table V with the loader L, and
/// H('txt_name') is the hash of a name.
/// </summary>
sealed class WidgetView : IDisposable
{
    readonly RunningGame mGame;
    readonly SceneObject mRoot = new("widgets");
    readonly ComViewLoader mLoader;

    public WidgetView(RunningGame game)
    {
        mGame = game;
        mRoot.Add<UIRect>().Fill();
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_ABSOLUTE_TOP, mRoot);
        var names = Build();

        // H looks into V when it is called, so it can be defined before the loader is there.
        // Hear('slid') returns a function that adds "slid " to Heard and keeps its arguments in
        // Last.
        game.Run("""
            V, Heard = {}, ''
            function H(name) return V[name .. '_hash'] end
            function Hear(what) return function(...) Heard, Last = Heard .. what .. ' ', { ... } end end
            function Bytes(c) return string.format('%.0f %.0f %.0f %.0f', c.r * 255, c.g * 255, c.b * 255, c.a * 255) end
            """);
        mLoader = new ComViewLoader(mRoot, LuaMgr.Instance.GetTable("V"));
        LuaMgr.Instance.GetTable("V")!.Set("loader", mLoader);
        foreach (var (name, kind) in names)
            mLoader.AddNames(name, kind);
        mLoader.LoadWidget();
        game.Run("L = V.loader");
        game.Step();
    }

    public SceneObject this[string name] => mRoot.Find(name)!;

    List<(string, eUIWidgetName)> Build()
    {
        var names = new List<(string, eUIWidgetName)>();
        Add("txt_name", eUIWidgetName.txt_, new Label { Text = "cup" });
        Add("img_cup", eUIWidgetName.img_, new ImageEx { IsNull = false });
        Add("sld_bar", eUIWidgetName.sld_, new Slider());
        Add("rimg_photo", eUIWidgetName.rimg_, new RawImageEx());
        Add("rect_box", eUIWidgetName.rect_);
        Add("empty_area", eUIWidgetName.empty_, new Empty4Raycast());
        Add("btn_ok", eUIWidgetName.btn_, new ImageEx(), new ButtonEx());
        Add("btnLP_hold", eUIWidgetName.btnLP_, new ImageEx(), new LongPressButton());
        Add("drop_list", eUIWidgetName.drop_, new Image(), new Dropdown { Options = { "tea", "milk" } });
        var input = Add("inp_name", eUIWidgetName.inp_, new Image());
        input.Add(new InputField { Placeholder = new SceneObject("hint", input).Add<Label>() });
        var tabs = Add("tog_group_tabs", eUIWidgetName.tog_group_, new ToggleGroup());
        for (var i = 0; i < 2; i++)
        {
            var tab = new SceneObject($"{i}", tabs);
            tab.Add(new Image());
            tab.Add(new Toggle { IsOn = i == 0 });
            tab.Rect!.AnchoredPosition = new Vector2(0, 120 * i);
        }

        return names;

        SceneObject Add(string name, eUIWidgetName kind, params Component[] components)
        {
            var widget = new SceneObject(name, mRoot);
            // Rows of six, 150 apart. The count is taken before the widget is added: btnLP_hold
            // finds 7 names and lands at 1 * 150 - 400 = -250 and 1 * 150 - 200 = -50.
            widget.Add<UIRect>().AnchoredPosition = new Vector2(names.Count % 6 * 150 - 400, names.Count / 6 * 150 - 200);
            foreach (var component in components)
                widget.Add(component);
            names.Add((name, kind));
            return widget;
        }
    }

    /// <summary>What the functions Hear('...') have heard since the last question.</summary>
    public string Heard()
    {
        // Both right sides are read before either is assigned, so the words are handed over and
        // cleared in one step. Trim cuts the space after the last word.
        mGame.Run("V.heard, Heard = Heard, ''");
        return LuaMgr.Instance.GetTable("V")!.Get<string>("heard")!.Trim();
    }

    public void Dispose()
    {
        mLoader.Dispose();
        mRoot.Destroy();
        mGame.Step();
    }
}
