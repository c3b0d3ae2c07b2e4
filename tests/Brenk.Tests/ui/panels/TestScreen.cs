/*
 * Registers a module whose Lua script is generated from the arguments, so that a test can open a
 * screen and read what its script was told. Facade.Open leads through the mediator's InitUI, which
 * adds the view, to its OnEnter, which opens it; the panel's functions then note their names in a
 * global list. Constructing only registers the module. Open waits until the input is free, while
 * Close returns without stepping a frame.
 */
namespace Brenk.Tests;

/// <summary>A module with a screen, whose script writes down what it is told.</summary>
sealed class TestScreen : IDisposable
{
    public const string Template = "UI/Common/Night.tmpl";

    readonly RunningGame mGame;
    readonly string mName;

    public TestScreen(RunningGame game, string name, CANVAS_TAG layer = CANVAS_TAG.ROOT_MAIN, bool isWindow = false, bool isRelease = false, string inBuild = "", string inEnter = "", string inBeginExit = "", string inExit = "", string template = Template)
    {
        (mGame, mName) = (game, name);
        // Each panel function notes its name before it runs the text pasted in, so a failing hook
        // is still recorded. Only panel gets a value in the local line; mediator and shown stay
        // nil until InitUI. LifeTests expects error positions within this text, so rows must not
        // be added or removed lightly.
        game.Scripts[$"Module/{name}/{name}Mediator"] = $$"""
            local U = Brenk.UtilLua
            {{name}}Told = {}
            {{name}}Panel = {}
            local panel, mediator, shown = {{name}}Panel
            for _, name in ipairs { 'BuildUI', 'OnEnter', 'OnBeginExit', 'OnExit', 'DestroyMono' } do
              panel[name] = function(self)
                table.insert({{name}}Told, name)
                if name == 'BuildUI' then {{inBuild}} elseif name == 'OnEnter' then {{inEnter}} elseif name == 'OnBeginExit' then {{inBeginExit}} elseif name == 'OnExit' then {{inExit}} end
              end
            end
            function panel:OnCanvas(shown) table.insert({{name}}Told, shown and 'seen' or 'covered') end
            local function enter() U.Open(shown, mediator) end
            {{name}}Mediator = {
              InitUI = function(m) mediator = m; shown = U.AddLuaView('{{template}}', panel, m) end,
              OnEnter = enter, OnReEnter = enter,
              OnExit = function() U.Close(shown, mediator) end,
              Clear = function() shown, mediator = nil, nil end }
            """;
        var row = new ModuleCfgItem { hierarchy = (int)layer, IsWindow = isWindow, IsRelease = isRelease };
        // The template is listed as a file the module depends on, besides being named in the
        // script's InitUI.
        row.AddDepend(template);
        Mediator = new LuaMediator(name, row);
        Facade.RegisterFacade(new FacadeItem(new LuaController(), Mediator) { Name = name });
    }

    public LuaMediator Mediator { get; }
    /// <summary>
    /// Valid only while the mediator has a panel: not before the first opening, nor after a
    /// release.
    /// </summary>
    public LuaPanel Panel => Mediator.Panel!;
    /// <summary>
    /// A covered screen keeps its objects and only has its canvas switched off.
    /// </summary>
    public bool IsCovered => !Panel.mCanvas!.Enabled;

    /// <summary>What its script was told since the last question.</summary>
    public string Told
    {
        get
        {
            // The list exists only once the module's script has run, so a screen never opened was
            // told nothing.
            if (LuaMgr.Instance.GetTable($"{mName}Told") is not { } told)
                return "";

            var lines = told.ToArray();
            mGame.Run($"for i = #{mName}Told, 1, -1 do {mName}Told[i] = nil end");
            return string.Join(" ", lines);
        }
    }

    public TestScreen Open()
    {
        Facade.Open(mName);
        mGame.RunUntil(() => UtilClick.IsVaildClick);
        return this;
    }

    public void Close() => Facade.Close(mName);

    /// <summary>
    /// Also runs for screens that the test has closed already, so a second Close must do no harm.
    /// The last step lets what was closed go before the next test looks.
    /// </summary>
    public void Dispose()
    {
        Close();
        Mediator.Clear();
        mGame.Step();
    }
}
