/*
 * Checks the loading panel's progress, language, update question, leaving and failure messages,
 * and the sorting order of a screen's parts. xUnit makes a new instance for each case, so the
 * constructor gives each its own canvas with a fresh panel, and Dispose takes the canvas away.
 * NativePanel.Instance, the preferences and the registered screens are shared with the running
 * game, so tests that change the language remove it again. Time is passed by stepping frames,
 * Clock.TargetRate of them for a second.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Brenk.Tests;

/// <summary>The loading panel, and what orders the parts of a screen.</summary>
[Collection(RunningGame.Collection)]
public sealed partial class PanelTests : IDisposable
{
    readonly RunningGame mGame;
    readonly SceneObject mCanvas = new("canvas");
    readonly NativePanel mPanel;

    public PanelTests(RunningGame game)
    {
        mGame = game;
        mCanvas.Add(new Canvas { Mode = CanvasMode.Camera });
        mCanvas.Add<Raycaster>();
        mPanel = ((SceneObject)Assets.Find("UI/Loading/LoadingPanel.tmpl")!).Clone(mCanvas).Get<NativePanel>()!;
        mPanel.Init();
    }

    public void Dispose()
    {
        mCanvas.Destroy();
        // One more frame, so that the destruction is worked off before another test puts up its
        // canvas.
        mGame.Step();
    }

    [Fact]
    public void MovesItsBarUntilSomebodyKnowsBetter()
    {
        mGame.Step(10);
        Assert.Equal(("正在加载文件", "15 %"), (mPanel.Status.Text, mPanel.Percent.Text));

        mPanel.IsWait = true;
        mPanel.DownloadStartTime = Clock.Utc.AddSeconds(-2);
        // Of 4096 KB 1024 remain, so 3072 KB or 3.00Mb are done. That is 3072 / 4096 = 0.75 of the
        // bar, and over the two seconds since the start 1.5Mb/s.
        mPanel.SetRemainSize(1024, 4096);
        mGame.Step();
        Assert.Equal(0.75f, mPanel.Progress.Value);
        Assert.Contains(" 75%", mPanel.Percent.Text);
        Assert.Equal("资源更新：[<color=#28ff7e>3.00Mb</color>/4.00Mb]       下载速度：[<color=#28ff7e>1.5Mb/s</color>]", mPanel.Status.Text);

        // With a total of zero there is no share to divide out, and 0% is expected. No frame runs
        // before the check, so the text must change within the call.
        mPanel.SetRemainSize(0, 0);
        Assert.Contains(" 0%", mPanel.Percent.Text);
    }

    [Fact]
    public void SpeaksEnglishWithWhoeverChoseIt()
    {
        Preferences.Set("language", "en");
        // A second panel is needed: the constructor's was initialised before the language was set.
        var panel = ((SceneObject)Assets.Find("UI/Loading/LoadingPanel.tmpl")!).Clone(mCanvas).Get<NativePanel>()!;
        panel.Init();
        panel.SetRemainSize(1024, 4096);
        panel.SetSize(ManifestModel.Instance.GetTotalSizeStr());
        var said = panel.Owner.GetAllInChildren<Label>(inactive: true).Select(label => label.Text).ToList();
        foreach (var text in TextsOfTheCode())
        {
            panel.SetText(text);
            said.Add(panel.Status.Text);
        }

        // Removed before the assertion, so that a failure doesn't leave the other tests in
        // English.
        Preferences.Remove("language");
        Assert.DoesNotContain(said, Chinese().IsMatch);
    }

    /// <summary>All Chinese in the files that have to do with the panel, but for what they log.</summary>
    static string[] TextsOfTheCode([CallerFilePath] string here = "")
    {
        // The path of this source file serves as the base, so the first ".." only drops the file's
        // name and the other three lead up to the folder that holds src. The sources must still
        // lie where they were compiled. Log calls are left out line by line: a text on a line of
        // its own counts even if it belongs to one.
        var texts = from file in Directory.EnumerateFiles(Path.GetFullPath("../../../../src/Brenk", here), "*.cs", SearchOption.AllDirectories)
            let code = File.ReadAllText(file)
            where code.Contains(nameof(NativePanel))
            from line in code.Split('\n')
            where !line.Contains("Logger.")
            from text in Texts().Matches(line)
            where Chinese().IsMatch(text.Value)
            select text.Value;
        return [.. texts];
    }

    /// <summary>
    /// The quotes are not part of a match, so what stands between two strings on a line matches as
    /// well: "a", "b" gives a comma and a space besides a and b. The filter for Chinese drops such
    /// pieces.
    /// </summary>
    [GeneratedRegex("""(?<=")[^"]+(?=")""")]
    private static partial Regex Texts();

    [GeneratedRegex(@"[\u4e00-\uffff]")]
    private static partial Regex Chinese();

    [Theory]
    [InlineData("", "de", "en")]
    [InlineData("", "zh", "zh")]
    [InlineData("", "", "")]            // the system doesn't say
    [InlineData("zh", "en", "zh")]      // the player has chosen
    public void GreetsANewPlayerInHisLanguage(string chosen, string system, string expected)
    {
        Preferences.Remove("language");         // others may have chosen one
        if (chosen != "")
            Preferences.Set("language", chosen);
        // The choice is read back from the preference: "de" ends as "en", and an unknown system
        // leaves it empty.
        NativePanel.ChooseLanguage(system);
        var language = Preferences.GetText("language");
        Preferences.Remove("language");
        Assert.Equal(expected, language);
    }

    [Fact]
    public void AsksBeforeItUpdates()
    {
        var updates = 0;
        mPanel.ShowUpdate(() => updates++);
        mGame.Step();
        mGame.Click("btn_update");
        Assert.Equal(1, updates);
        // The button goes with the first click, so a second one can't start the update again.
        Assert.Null(Scenes.Find("btn_update"));
    }

    [Fact]
    public void GoesWhenItHasBeenThereLongEnough()
    {
        mPanel.Hide();
        mGame.Step();
        Assert.NotNull(NativePanel.Instance);
        // Hiding is not immediate: the panel is still there after one frame, and must be gone
        // after two more seconds.
        mGame.Step(2 * Clock.TargetRate);
        Assert.Null(NativePanel.Instance);
        Assert.True(mPanel.Owner.IsDestroyed);
    }

    [Fact]
    public void StaysWhenTheGameCannotStart()
    {
        mPanel.Hide();
        // The failure comes after Hide and must stop the leaving already under way. The text shown
        // is that of the inner exception, not of its wrapper.
        mPanel.ShowFailure(new TargetInvocationException(new DllNotFoundException("no scripts")));
        mGame.Step(2 * Clock.TargetRate);
        Assert.Equal("no scripts", NativePanel.Instance?.Tip.Text);
    }

    /// <summary>
    /// Three ways to fail: the script breaks while it loads, its OnEnter breaks, or it registers
    /// its module under another name. The misspelt name is the third case itself and must stay.
    /// </summary>
    [Theory]
    [InlineData("Broken", "error('no title')", "no title")]
    [InlineData("Untitled", "Module('Untitled', 'UI/Common/Night.tmpl', { OnEnter = function() error('no title') end })", "no title")]
    [InlineData("Misnamed", "Module('Misnaemd', 'UI/Common/Night.tmpl', {})", "MisnamedMediator.lua makes no screen")]
    public void SaysWhyTheFirstScreenDoesNotCome(string name, string script, string why)
    {
        var row = new ModuleCfgItem();
        row.SetHierarchy(0);
        row.AddDepend("UI/Common/Night.tmpl");
        var mediator = new LuaMediator(name, row);
        Facade.RegisterFacade(new FacadeItem(new LuaController(), mediator) { Name = name });
        // Has to be there before Facade.Open asks for it. A script runs once in the life of the
        // game, so each case needs a name of its own.
        mGame.Scripts[$"Module/{name}/{name}Mediator"] = script;
        Facade.Open(name);
        mGame.RunUntil(() => UtilClick.IsVaildClick);
        // Long enough for the panel to have gone if the opening had counted as a success.
        mGame.Step(2 * Clock.TargetRate);
        Assert.Contains(why, NativePanel.Instance?.Tip.Text);
        Facade.Close(name);
        mediator.Clear();
    }

    [Fact]
    public void TellsOfAScreenThatHasNoRowAndGoesWhenAnotherComes()
    {
        UtilLua.OpenFacade("Nowhere", false);
        Assert.StartsWith("Nowhere: ", mPanel.Tip.Text);
        // Here Hide follows the message, so the panel does leave.
        mPanel.Hide();
        mGame.Step(2 * Clock.TargetRate);
        Assert.Null(NativePanel.Instance);
    }

    [Fact]
    public void PartsOfAScreenHaveAnOrderOfTheirOwn()
    {
        mCanvas.Get<Canvas>()!.SortingOrder = 6002;
        var part = new SceneObject("part", mCanvas);
        part.Add<UIRect>();
        var sparks = new SceneObject("sparks", part).Add<ParticleSystem>();
        var depth = part.Add(new UIDepth { Order = 3, IsDynamicCalcOrder = true });
        mGame.Step();
        // 6002 of the canvas, 3 of the part and 1 more make 6006, for the part's own canvas and
        // for the particles below it.
        Assert.Equal((6006, 6006), (part.Get<Canvas>()!.SortingOrder, sparks.SortingOrder));

        depth.SetGuideOrder(14005);
        Assert.Equal(14005, sparks.SortingOrder);
        // Changed while the guide's order is in force: clearing that must reckon from the new
        // value, 8002 + 3 + 1, and not bring back 6006.
        mCanvas.Get<Canvas>()!.SortingOrder = 8002;
        depth.ClearGuideOrder();
        Assert.Equal(8006, sparks.SortingOrder);

        depth.Destroy();
        mGame.Step();
        // The test gave the part no Canvas; it came with the depth and has to go with it.
        Assert.Null(part.Get<Canvas>());
    }
}
