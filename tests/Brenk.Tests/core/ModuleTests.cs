/*
 * Drives Facade by module name and looks at what reaches the Panel behind it. xUnit makes a new
 * ModuleTests for each test, so Bag and Main are registered anew with fresh panels, and
 * mPanel.Asked begins empty. Facade itself is static, and its errors go to mLog instead of being
 * thrown.
 */
namespace Brenk.Tests;

/// <summary>Opening and closing modules by name. They write down what is asked of them.</summary>
public sealed class ModuleTests : IDisposable
{
    readonly LogLines mLog = new();
    readonly Panel mPanel = Register("Bag", closeOnLoadLevel: true);
    readonly Panel mMain = Register("Main", closeOnLoadLevel: false);

    public void Dispose() => mLog.Dispose();

    [Fact]
    public void OpensEntersAgainAndCloses()
    {
        Facade.Open("Bag", true, 1, "x");
        Assert.True(Facade.IsOpen("Bag") && mPanel.IsOpen());

        // An open module is entered again, with reopen in place of open. The second Close finds it
        // closed and asks nothing, and after that open is due once more.
        Facade.Open("Bag");
        Facade.Close("Bag", 5);
        Facade.Close("Bag");
        Facade.Open("Bag");
        Assert.Equal("notify True, open 1 x, notify False, reopen, close 5, notify False, open", mPanel.Asked);
    }

    [Fact]
    public void IsLeftAloneWhileItLoads()
    {
        mPanel.IsLoading = true;
        Facade.Open("Bag");
        // While IsFinishInit is false, a second Open does nothing, not even notify.
        Facade.Open("Bag");
        Assert.Equal("notify False, open", mPanel.Asked);
    }

    [Fact]
    public void AnotherSceneClosesWhatDoesNotOutliveIt()
    {
        Facade.Open("Bag");
        Facade.Open("Main");
        // Bag was registered with CloseOnLoadLevel and Main without it, which decides who is
        // closed here.
        Facade.CloseAll();
        Assert.False(Facade.IsOpen("Bag"));
        Assert.True(Facade.IsOpen("Main") && mMain.IsOpen());
    }

    [Fact]
    public void UnknownNamesAreLogged()
    {
        Facade.Open("Nowhere");
        Facade.Close("Nowhere");
        Facade.Dispatch(4, 1);
        Assert.StartsWith("error: Open Exception: Nowhere", mLog.Lines[0]);
        Assert.StartsWith("error: error close Nowhere ex ", mLog.Lines[1]);
        Assert.Equal("error: error Dispatch 4", mLog.Lines[2]);
    }

    static Panel Register(string name, bool closeOnLoadLevel)
    {
        var panel = new Panel();
        Facade.RegisterFacade(new FacadeItem(new Steward(), panel) { Name = name, CloseOnLoadLevel = closeOnLoadLevel });
        return panel;
    }

    class Steward : UIController
    {
        public override void Init() { }
    }

    class Panel : Mediator
    {
        readonly List<string> mAsked = [];

        public bool IsLoading { get; set; }
        public string Asked => string.Join(", ", mAsked);

        public override void Open(object?[] param) => Ask("open", param);
        public override void OnReOpen(object?[] param) => Ask("reopen", param);
        public override void Close(object?[] param) => Ask("close", param);
        public override void SetIsNotify(bool isNotify) => Ask("notify", isNotify);
        public override bool IsFinishInit() => !IsLoading;
        public override void OnEnter(object?[] param) { }
        public override void OnExit(object?[] param) { }
        public override void Clear() { }
        public override void AddDependRes(string path) { }

        /// <summary>
        /// An object array goes through params as it is, so open with 1 and "x" becomes "open 1 x"
        /// and an empty array leaves just "open"; a bool is wrapped and shows as "True" or "False".
        /// </summary>
        void Ask(string what, params object?[] values) => mAsked.Add(string.Join(' ', [what, .. values]));
    }
}
