using System.Reflection;

namespace Brenk.Tests;

/// <summary>
/// A battle small enough to follow: one lane of 40 units from left to right, an end with lives, and the tables of the test.
/// Its clock moves only with <see cref="Step"/>.
/// </summary>
public sealed class SmallBattle : IDisposable
{
    public const int Lane = 1;
    public const int End = 1;

    static readonly Dictionary<int, string> KeyNames = typeof(ConstCtrl).GetFields().ToDictionary(key => (int)key.GetValue(null)!, key => key.Name);
    static readonly Type[] Tables = [.. typeof(IGameConfig).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(IGameConfig)) && !type.IsAbstract)];

    static ReadOnlySpan<byte> Script => """
        Notify = {}
        function Notify.CtrlCsToLua(key, value)
            Notify.value = value
            print(key .. ' ' .. tostring(value))
        end
        """u8;

    readonly CompTimer mTimer = Gamer.Scene.AddComponent<CompTimer>();
    readonly LuaState mScripts;

    // What was there before; the running game goes on with it.
    readonly int mFrameRate = ConstApp.FRAME_PER_SECOND;
    readonly LuaState? mScriptsBefore = Host.Scripts;
    readonly List<IGameConfig> mTablesBefore = GetTables();
    readonly ConfigSkillRender? mLooksBefore = ConfigSkillRender.Config;

    int mLinesRead;

    /// <param name="tables">One table a line: CfgSkill {10:{"type":1}}. All others are empty.</param>
    public SmallBattle(string tables = "", int lives = 10)
    {
        SetTables(tables);
        ConfigSkillRender.Init(new());
        mTimer.Init(new ComGameNow());
        mScripts = new LuaState(_ => Script.ToArray()) { Print = Hear };
        mScripts.Add(typeof(BattleController).Assembly);
        mScripts.Require("notify");
        Host.Scripts = mScripts;

        UtilBattle.Random.SetSeed(1);
        PVPRndUtil.InitSeed(1);
        Begin(lives);
    }

    /// <summary>Ends the battle, whatever is going on in it, and begins another.</summary>
    public void Begin(int lives)
    {
        Battle.Clear();
        Battle.AddAttackPath(Lane, -20, 0, 0);
        Battle.AddAttackPath(Lane, 0, 0, 0);
        Battle.AddAttackPath(Lane, 20, 0, 0);
        Battle.AddWall(lives, [Lane], End);
        Battle.AddEndPoint(End, 20, 0, 0, lives);
        Battle.StartBattle();
    }

    public BattleController Battle => BattleController.Instance;
    public BattleProxy Proxy => BattleProxy.Instance;
    public BattleDatas Datas => BattleProxy.Instance.Datas;
    public int Now => BattleModel.Instance.Now;
    public long Lives => Datas.comWallHP.GetHpByLine(Lane);

    /// <summary>What the game has logged.</summary>
    public LogLines Log { get; } = new();

    /// <summary>What the scripts were told, "OnAddMonster 2001".</summary>
    public List<string> Told { get; } = [];

    /// <summary>What the scripts do then.</summary>
    public Action<string>? OnTold { get; set; }

    /// <summary>The object that they were told of last.</summary>
    public T? ToldValue<T>() => mScripts.Table("Notify")!.Get<T>("value");

    /// <summary>A guest on the lane, so far from its beginning.</summary>
    public AttributeEnemy Guest(long hp = 100, float speed = 3, float at = 0, int id = 2001)
    {
        var guest = BattleFactory.Create<AttributeEnemy>();
        guest.InitAttri(id);
        guest.InitHp(hp);
        guest.SetMoveSpeed(speed);
        guest.DefenseType = 1;
        guest.ConsumeLife = 1;
        guest.SetPosition(at - 20, 0, 0);
        var way = guest.GetComp<ComForward>()!;
        way.AttackPaths = Proxy.Map.GetPath(Lane);
        way.NextAttackPathIndex = at < 20 ? 1 : 2;
        Battle.AddEntity(guest);
        return guest;
    }

    /// <summary>A tower that reaches everybody. Its skills come from the tables.</summary>
    public AttributeTower Tower(float x = 0, float z = 3, int attack = 10, params int[] skills)
    {
        var tower = BattleFactory.Create<AttributeTower>();
        tower.InitAttri(1001);
        tower.PhysicalAttack = attack;
        tower.AttackType = 3;
        tower.Source = tower;
        tower.SetPosition(x, 0, z);
        Battle.AddEntity(tower);
        foreach (var skill in skills)
            Battle.AddSkillById(tower, skill, 1);
        return tower;
    }

    /// <summary>Lets frames go by. What fails in one of them fails here.</summary>
    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            mTimer.OnUpdate(1 / 30f);
            if (Log.Count == mLinesRead)
                continue;

            var failure = Log.Lines[mLinesRead..].FirstOrDefault(line => line.Contains("Exception"));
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

    public void Dispose()
    {
        Battle.Clear();
        ConstApp.SetFps(mFrameRate);
        Host.Scripts = mScriptsBefore;
        mScripts.Dispose();
        Log.Dispose();
        SetTables("");
        mTablesBefore.ForEach(ConfigMgr.Add);
        ConfigSkillRender.Init(mLooksBefore ?? new());
    }

    static List<IGameConfig> GetTables()
    {
        var tables = new List<IGameConfig>();
        for (var all = ConfigMgr.GetEnumerator(); all.MoveNext();)
            tables.Add(all.Current.Value);
        return tables;
    }

    static void SetTables(string tables)
    {
        var texts = tables.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .ToDictionary(line => "Config" + line[..line.IndexOf(' ')], line => line[line.IndexOf(' ')..]);
        foreach (var type in Tables)
        {
            var table = (IGameConfig)Activator.CreateInstance(type)!;
            table.LoadObjectByText(texts.GetValueOrDefault(type.Name, "{}"));
            ConfigMgr.Add(table);
        }
    }
}
