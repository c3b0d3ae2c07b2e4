using System.Text.RegularExpressions;
using System.Reflection;

namespace Brenk.Tests;

/// <summary>What both kinds of small battle have: the tables of the test, scripts that listen, and a clock that only the test moves.</summary>
public abstract class SmallFight : IDisposable
{
    static readonly Dictionary<int, string> KeyNames = typeof(ConstCtrl).GetFields().ToDictionary(key => (int)key.GetValue(null)!, key => key.Name);
    static readonly Type[] Tables = [.. typeof(IGameConfig).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(IGameConfig)) && !type.IsAbstract)];

    static ReadOnlySpan<byte> Script => """
        Notify = {}
        function Notify.CtrlCsToLua(key, value)
            Notify.value = value
            print(key .. ' ' .. tostring(value))
        end
        function Notify.ViewCsToLua() end
        """u8;

    readonly CompTimer mTimer = Gamer.Scene.AddComponent<CompTimer>();
    readonly LuaState mScripts;

    // What was there before; the running game goes on with it.
    readonly int mFrameRate = ConstApp.FRAME_PER_SECOND;
    readonly LuaState? mScriptsBefore = Host.Scripts;
    readonly List<IGameConfig> mTablesBefore = GetTables();
    readonly ConfigSkillRender? mLooksBefore = ConfigSkillRender.Config;
    readonly ConfigSkillRender? mContestLooksBefore = ConfigSkillRender.ConfigPVP;
    readonly IPVPRenderBridging mPicturesBefore = PVPRenderCtrl.Instance;

    int mLinesRead;

    /// <param name="tables">One table a line: CfgSkill {10:{"type":SkillRepeat}}. All others are empty.</param>
    protected SmallFight(string tables)
    {
        SetTables(tables);
        ConfigSkillRender.Init(new());
        ConfigSkillRender.InitPVP(new());
        PVPRenderCtrl.Instance = new PVPNoBridging();
        mTimer.Init(new ComGameNow());
        mScripts = new LuaState(_ => Script.ToArray()) { Print = Hear };
        mScripts.Add(typeof(BattleController).Assembly);
        mScripts.Require("notify");
        Host.Scripts = mScripts;

        UtilBattle.Random.SetSeed(1);
        PVPRndUtil.InitSeed(1);
    }

    public int Now => BattleModel.Instance.Now;

    /// <summary>What the game has logged.</summary>
    public LogLines Log { get; } = new();

    /// <summary>What the scripts were told, "OnAddMonster 2001".</summary>
    public List<string> Told { get; } = [];

    /// <summary>What the scripts do then.</summary>
    public Action<string>? OnTold { get; set; }

    /// <summary>The object that they were told of last.</summary>
    public T? ToldValue<T>() => mScripts.Table("Notify")!.Get<T>("value");

    /// <summary>Lets frames go by. What fails in one of them fails here.</summary>
    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            mTimer.OnUpdate(1 / 30f);
            if (Log.Count == mLinesRead)
                continue;

            var failure = Log.From(mLinesRead).FirstOrDefault(line => line.Contains("Exception"));
            mLinesRead = Log.Count;
            if (failure != null)
                throw new InvalidOperationException($"Frame {Now}: {failure}");
        }
    }

    /// <summary>Lets frames go by until something has happened, and gives their number.</summary>
    public int StepUntil(Func<bool> isDone, int most = 3000)
    {
        for (var i = 0; i < most; i++)
        {
            if (isDone())
                return i;
            Step();
        }

        throw new TimeoutException($"It did not happen within {most} frames.");
    }

    void Hear(string line)
    {
        var (key, value) = (line[..line.IndexOf(' ')], line[line.IndexOf(' ')..]);
        Told.Add(KeyNames.GetValueOrDefault(int.Parse(key), key) + (value == " nil" ? "" : value));
        OnTold?.Invoke(Told[^1]);
    }

    /// <summary>Forgets the battle.</summary>
    protected abstract void Clear();

    public void Dispose()
    {
        Clear();
        PVPRenderCtrl.Instance = mPicturesBefore;
        ConstApp.SetFps(mFrameRate);
        Host.Scripts = mScriptsBefore;
        mScripts.Dispose();
        Log.Dispose();
        SetTables("");
        mTablesBefore.ForEach(ConfigMgr.Add);
        ConfigSkillRender.Init(mLooksBefore ?? new());
        ConfigSkillRender.InitPVP(mContestLooksBefore ?? new());
    }

    static List<IGameConfig> GetTables()
    {
        var tables = new List<IGameConfig>();
        for (var all = ConfigMgr.GetEnumerator(); all.MoveNext();)
            tables.Add(all.Current.Value);
        return tables;
    }

    // A table begins with its name at the start of a line and goes on over the indented lines below.
    static void SetTables(string tables)
    {
        var texts = Regex.Split(tables, @"\r?\n(?!\s)").Where(table => !string.IsNullOrWhiteSpace(table))
            .ToDictionary(line => "Config" + line[..line.IndexOf(' ')], line => line[line.IndexOf(' ')..]);
        foreach (var type in Tables)
        {
            var table = (IGameConfig)Activator.CreateInstance(type)!;
            var text = texts.GetValueOrDefault(type.Name, "{}");
            if (type.BaseType!.IsGenericType)
                text = TableNames.ToNumbers(text, type.BaseType.GenericTypeArguments[1]);
            table.LoadObjectByText(text);
            ConfigMgr.Add(table);
        }
    }
}
