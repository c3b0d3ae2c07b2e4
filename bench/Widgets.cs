using System.Text;
using Brenk;
using Motor.Lua;

namespace Bench;

/// <summary>What a script's calls to the widgets of its screen cost.</summary>
static class Widgets
{
    const int Count = 50;

    // Everything changes with each call.
    const string Script = """
        local turn = 0
        function Show(loader, names)
          turn = turn + 1
          for i = 1, #names do
            local name = names[i]
            for n = 1, 5 do
              loader:SetTxt(name, (turn + n) % 2 == 0 and 'a cup of tea' or 'a pot of tea')
              loader:SetVisible(1, name, (turn + n) % 2 == 0)
              loader:SetAlpha(1, name, n / 5)
              loader:SetSize(1, name, turn % 2 + n, 20)
            end
          end
        end
        """;

    public static void Run()
    {
        Row.Title($"Widgets: a script that changes {Count} texts");
        using var game = new Headless();
        using var lua = new LuaState(_ => Encoding.UTF8.GetBytes(Script));
        lua.Add(typeof(ComViewLoader));
        lua.Require("Show");

        new SceneObject("camera").Add(new Camera { Orthographic = true, HalfHeight = 320, Near = -10, Far = 10 });
        var view = new SceneObject("canvas").Add<Canvas>().Owner;
        var loader = new ComViewLoader(view);
        for (var i = 0; i < Count; i++)
        {
            new SceneObject($"txt_{i}", view).Add<Label>();
            loader.AddNames($"txt_{i}", eUIWidgetName.txt_);
        }

        loader.LoadWidget();
        var (show, names) = (lua.Function("Show")!, loader.GetComps(eUIWidgetName.txt_).Keys.ToList());
        Row.Run("1,000 calls: texts, visibility, alpha, sizes", () => show.Call(loader, names), wanted: "under 0.4 ms; the bytes are the values that cross", after: () => game.Step());
    }
}
