/*
 * Takes one scripted screen through its life in the running game. The Lua source goes into the
 * game's scripts under the module's path, a mediator and facade item are registered as "Screen",
 * and opening and closing then use that name. The script appends each callback to the global
 * Calls, which the test compares at the end, so a callback that is missing, doubled or out of
 * order fails.
 */
namespace Brenk.Tests;

/// <summary>Screens from the outside: a module with a script, opened and closed by name.</summary>
[Collection(RunningGame.Collection)]
public class ScreenTests(RunningGame game)
{
    const string Template = "UI/Common/Night.tmpl";

    /// <summary>
    /// The loop also makes a BuildUI, but the later definition replaces it. That is why the trace
    /// begins with 'moon', written when the loader has set moon_hash, and not with 'BuildUI'.
    /// </summary>
    const string Mediator = """
        local U = Brenk.UtilLua
        Calls = ''
        local panel, mediator, shown = {}
        for _, name in ipairs { 'BuildUI', 'OnEnter', 'OnBeginExit', 'OnExit', 'DestroyMono' } do
          panel[name] = function(self) Calls = Calls .. name .. ' ' end
        end
        function panel:BuildUI()
          self.loader:AddNames('moon', 3)
          self.loader:LoadWidget()
          Calls = Calls .. (self.moon_hash and 'moon ' or 'nothing ')
        end
        ScreenMediator = {
          InitUI = function(m) mediator = m; shown = U.AddLuaView('UI/Common/Night.tmpl', panel, m) end,
          OnEnter = function() U.Open(shown, mediator) end,
          OnReEnter = function() U.Open(shown, mediator) end,
          OnExit = function() U.Close(shown, mediator) end,
          Clear = function() shown, mediator = nil, nil end }
        """;

    [Fact]
    public void OpenWithTheirWidgetsAndGoWhenClosed()
    {
        game.Scripts["Module/Screen/ScreenMediator"] = Mediator;
        var row = new ModuleCfgItem { hierarchy = (int)CANVAS_TAG.ROOT_MAIN };
        row.AddDepend(Template);
        var mediator = new LuaMediator("Screen", row);
        Facade.RegisterFacade(new FacadeItem(new LuaController(), mediator) { Name = "Screen" });

        Facade.Open("Screen");
        game.RunUntil(() => LuaPanel.TryFindPanel("Screen"));
        var moon = LuaPanel.TryFindGO("Screen", "moon", eUIWidgetName.img_)!;
        Assert.True(moon.ActiveInHierarchy);
        // An exact count, so a view that another test left open on this canvas fails here.
        Assert.Equal(1, ViewMgr.Instance.GetOpenViewCount(CANVAS_TAG.ROOT_MAIN));

        Facade.Close("Screen");
        mediator.Clear();
        game.Step();
        Assert.True(moon.IsDestroyed);
        Assert.False(LuaPanel.TryFindPanel("Screen"));
        game.Run("assert(Calls == 'moon OnEnter OnBeginExit OnExit DestroyMono ', Calls)");
    }
}
