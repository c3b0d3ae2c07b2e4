/*
 * Times a long grid while it scrolls and checks that a row is filled just once when it comes into
 * view. Run builds a list, gives the grid a script function to fill its cells, and moves the
 * content by half a row before each step. The script counts its own calls, which are compared at
 * the end with the rows that passed.
 */
using System.Text;
using Brenk;
using Motor.Lua;

namespace Bench;

/// <summary>A grid of 10,000 rows that scrolls half a row in each frame. A script fills its rows.</summary>
static class Lists
{
    const int Rows = 10_000, Height = 100;
    const string Script = "Calls = 0 function Fill(child, row) Calls = Calls + 1 end function Count() return Calls end";

    public static void Run()
    {
        Row.Title($"Lists: a grid of {Rows:N0} rows");
        using var game = new Headless();
        // The loader returns this script for any name, so "Rows" is a mere label.
        using var lua = new LuaState(_ => Encoding.UTF8.GetBytes(Script));
        lua.Require("Rows");
        var (fill, count) = (lua.Function("Fill")!, lua.Function("Count")!);

        var view = AddView();
        view.content!.Owner.Add(new WrapPrefabSize { CellSize = new Vector2(300, Height) });
        var grid = view.content.Owner.Add<WrapContent>();
        grid.Set(NewCell(), null, (child, row) => fill.Call(child, row));
        grid.Count = Rows;
        // Lets the rows of the first view be filled before the count is read, so they are not
        // taken for scrolled ones.
        game.Step(20);

        var (before, frames) = (count.Call<int>(), 0);
        Row.Run("a frame", () =>
        {
            view.content.AnchoredPosition += new Vector2(0, Height / 2f);
            game.Step();
            // Counted here, so the result holds however many times the body is run.
            frames++;
        }, times: 1000, wanted: "12 B: the number of every other frame's new row");
        // Two frames bring one row: after 1,000 frames 500 rows have come, and 500 calls give
        // 1.00.
        Row.Print("script calls for each row that came into view", $"{(count.Call<int>() - before) / (frames / 2f):0.00}", "1");
    }

    static ScrollRectEx AddView()
    {
        new SceneObject("camera").Add(new Camera { Orthographic = true, HalfHeight = 320, Near = -10, Far = 10 });
        var canvas = new SceneObject("canvas").Add<Canvas>().Owner;
        var view = new SceneObject("list", canvas);
        view.Add(new UIRect { Width = 300, Height = 500 });
        return view.Add(new ScrollRectEx { content = new SceneObject("content", view).Add<UIRect>(), horizontal = false });
    }

    static SceneObject NewCell()
    {
        var cell = new SceneObject("cell") { Active = false };
        cell.Add(new Image()).Owner.Rect!.Width = 300;
        cell.Rect!.Height = Height;
        new SceneObject("name", cell).Add(new Label { Text = "Keeper of the tea" });
        new SceneObject("icon", cell).Add<Image>();
        return cell;
    }
}
