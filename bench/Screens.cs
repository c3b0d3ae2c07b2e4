/*
 * Generates a screen of 200 widgets as a template and a Lua script, registers it with the game and
 * opens and closes it 150 times. Run writes the template before the game starts and deletes the
 * content folder after the game is disposed. Measure keeps the best times of all rounds and
 * compares what is held after round 50 with what is held after the last. Growth between the two is
 * what openings leave behind.
 */
using System.Diagnostics;
using Brenk;
using Brenk.Tests;

namespace Bench;

/// <summary>How long a large screen takes to open, and whether it gives everything back when it closes.</summary>
static class Screens
{
    /// <summary>
    /// Goes into the script's mediator, its module path and the facade, which must agree for the
    /// screen to be found.
    /// </summary>
    const string Name = "Large", Template = "Bench/Large.tmpl";
    /// <summary>
    /// Template and script both count from 1 to these numbers and build names such as btn_1 or
    /// txt_100. A change to the naming has to be made in both.
    /// </summary>
    const int Buttons = 50, Texts = 100, Images = 50;

    /// <summary>So many openings until pools and caches are full, and so many more.</summary>
    const int Warm = 50, More = 100;

    // As a screen's script does it: finds its widgets, listens to the buttons, writes the texts.
    static readonly string Script = $$"""
        local U = Brenk.UtilLua
        local panel, mediator, shown = {}
        function panel:BuildUI()
          local loader = self.loader
          for i = 1, {{Buttons}} do loader:AddNames('btn_' .. i, 0) end
          for i = 1, {{Texts}} do loader:AddNames('txt_' .. i, 1) end
          for i = 1, {{Images}} do loader:AddNames('img_' .. i, 3) end
          loader:LoadWidget()
          for i = 1, {{Buttons}} do loader:BindBtn(self['btn_' .. i .. '_hash'], function() end) end
          for i = 1, {{Texts}} do loader:SetTxt(self['txt_' .. i .. '_hash'], 'a cup of tea') end
        end
        {{Name}}Mediator = {
          InitUI = function(m) mediator = m; shown = U.AddLuaView('{{Template}}', panel, m) end,
          OnEnter = function() U.Open(shown, mediator) end,
          OnExit = function() U.Close(shown, mediator) end,
          Clear = function() shown, mediator = nil, nil end }
        """;

    public static void Run()
    {
        Row.Title($"A screen of {Buttons + Texts + Images} widgets");
        var content = Content.Link();
        Directory.CreateDirectory(content + "/Bench");
        File.WriteAllText($"{content}/{Template}", MakeTemplate());
        // The block ends before the folder is deleted, so the game is gone by the time its content
        // goes.
        using (var game = new Headless(Setup.Options(content: content)))
        {
            game.RunUntil(() => GameSettings.IsStarter);
            Register();
            Measure(game);
        }

        Directory.Delete(content, recursive: true);
    }

    static string MakeTemplate()
    {
        const string sprite = "atlas/teawareMat.mat#moon";
        var children = new List<string>();
        for (var i = 1; i <= Buttons; i++)
            children.Add(Widget($"btn_{i}", $$"""{ "type": "ImageEx", "sprite": "{{sprite}}" }, { "type": "ButtonEx" }"""));
        for (var i = 1; i <= Texts; i++)
            children.Add(Widget($"txt_{i}", """{ "type": "Label", "text": "a cup of tea" }"""));
        for (var i = 1; i <= Images; i++)
            children.Add(Widget($"img_{i}", $$"""{ "type": "ImageEx", "sprite": "{{sprite}}" }"""));
        return $$"""{ "name": "large", "rect": { "anchors": [0, 0, 1, 1], "offsets": [0, 0, 0, 0] }, "children": [ {{string.Join(",", children)}} ] }""";

        // The place comes from the number of children so far, so each widget must be added before
        // the next is made. They stand 20 to a row, 50 apart: txt_1 is child 50 and lands in
        // column 10, row 2, at 0, -150.
        string Widget(string name, string components) =>
            $$"""{ "name": "{{name}}", "at": [{{children.Count % 20 * 50 - 500}}, {{children.Count / 20 * 50 - 250}}, 0], "components": [ {{components}} ] }""";
    }

    static void Register()
    {
        OwnScripts.Add($"Module/{Name}/{Name}Mediator", Script);
        GameSettings.IsReleaseViewImmediately = true;
        var row = new ModuleCfgItem { hierarchy = (int)CANVAS_TAG.ROOT_MAIN };
        Facade.RegisterFacade(new FacadeItem(new LuaController(), new LuaMediator(Name, row)) { Name = Name });
    }

    static void Measure(Headless game)
    {
        // Somebody else holds the template.
        GameMgr.Loader.LoadAsyncAsset(Template, (res, _) => res.Retain());
        // Waits until the template is loaded and the native panel has gone, so that neither falls
        // into the first rounds.
        game.RunUntil(() => GameMgr.Loader.Load(Template) != null && NativePanel.Instance == null);

        var (idle, opened, drawn) = (double.MaxValue, double.MaxValue, double.MaxValue);
        var early = default(Held);
        for (var i = 1; i <= Warm + More; i++)
        {
            // The order within a round matters: a frame with the screen closed, the opening, then
            // the first frame that shows it.
            idle = Math.Min(idle, Seconds(() => game.Step()));
            opened = Math.Min(opened, Seconds(() => Facade.Open(Name)));
            drawn = Math.Min(drawn, Seconds(() => game.Step()));
            Facade.Close(Name);
            // Two more frames follow the closing before anything is counted or the next round
            // begins.
            game.Step(2);
            // Taken once, after 50 openings. The late reading follows 100 more, and both come at
            // the same point of a round.
            if (i == Warm)
                early = Held.Now();
        }

        var late = Held.Now();
        // The first frame with the screen also contains an ordinary frame. With 1.5 ms drawn and
        // 0.2 ms idle, 1.3 ms remain for the screen.
        drawn -= idle;
        Row.Print("opened by its script", Row.Time(opened));
        Row.Print("laid out and drawn for the first time", Row.Time(drawn), $"{Row.Time(opened + drawn)} in all, under 3 ms");
        Row.Print($"left behind by {More} more openings: objects", $"{late.Objects - early.Objects}", "0");
        Row.Print("bytes of textures", $"{late.Textures - early.Textures}", "0");
        Row.Print("KB of the scripts' memory", $"{late.Scripts - early.Scripts:0}", "0");
        // Memory is divided by 1024 to give KB, whereas the scripts' figure above is printed as it
        // is.
        Row.Print("KB of all other memory", $"{(late.Memory - early.Memory) / 1024}", "about 0");
    }

    /// <summary>
    /// Times a single call without averaging. Measure evens out chance delays by keeping the
    /// smallest of 150 values.
    /// </summary>
    static double Seconds(Action call)
    {
        var clock = Stopwatch.StartNew();
        call();
        return clock.Elapsed.TotalSeconds;
    }
}
