/*
 * Runs the battle's rules step by step, without the frames of the game around them, and measures
 * how their cost grows with the number of guests. Run first starts a headless game to load the
 * tables, then adds its own rows, since Fill builds towers and buffs from them. Fill makes a
 * lasting battle for 60 and later 600 guests, and Rest quiets it in between. At the end Play runs
 * the first map through the scripts, from start to finish. The controller and its data are shared
 * by all these methods, so their order counts.
 */
using Brenk;
using Motor.Lua;

namespace Bench;

/// <summary>What the rules of a night watch cost without their pictures.</summary>
static class Rules
{
    const int Towers = 12, Bullets = 150, Effects = 100, Buffs = 5;
    /// <summary>
    /// With five passes and a warm-up this is 50,100 steps on one field, so guests and buffs must
    /// outlast them.
    /// </summary>
    const int Steps = 10_000;

    /// <summary>The rows that are made for this.</summary>
    const int Own = 900;

    /// <summary>
    /// Inside this class Night means the battle controller, not the benchmark class of that name.
    /// </summary>
    static BattleController Night => BattleController.Instance;
    static BattleDatas Field => BattleProxy.Instance.Datas;

    public static void Run()
    {
        Row.Title($"Rules of a night watch: {Towers} towers, {Bullets} bullets, {Effects} effects, {Buffs} buffs on each guest");
        using var game = new Headless(Setup.Options());
        game.RunUntil(() => GameSettings.IsStarter);
        Stage.Current = new Stage();
        AddRows();

        Fill(60);
        Row.Print("bullets and effects in the air", $"{Field.Effects.Count}", $"{Bullets + Effects}");
        var step = Row.Run("a step with 60 guests, all towers firing", Step, Steps, "under 0.25 ms");
        // Takes the skills from the towers for good. The next Fill clears the field and builds new
        // ones.
        Rest();
        Row.Run("a step in which nobody casts and nothing lands", Step, 500, "0 B");
        Fill(600);
        var crowded = Row.Run("a step with 600 guests, all towers firing", Step, Steps / 10);
        // Ten times the guests should cost about ten times as much if the cost grows evenly. The
        // limit of 20 is printed, not enforced.
        Row.Print("that is so many times as much", $"{crowded / step:0.0}", "at most 20");

        // The first play is a warm-up, and the second is timed.
        Play(game);
        var clock = System.Diagnostics.Stopwatch.StartNew();
        Play(game);
        Row.Print("the first map from its first frame to its last, once again", Row.Time(clock.Elapsed.TotalSeconds), "under 1 s");
        Night.Clear();
    }

    /// <summary>A shot that is slow enough for the air to be full of them, and buffs that stay.</summary>
    static void AddRows()
    {
        // The same key links the rows: the towers get skill 900, whose buttleId names bullet 900.
        // The buffs take 900 to 904 in a table of their own.
        ConfigMgr.GetSkillConfig().m_mapDic[Own] = new ConfigItemCfgSkill
        {
            type = 2, skillType = 1, probability = 100, attackRange = 30, implementTime = 0.4f, waitTime = 0.6f,
            buttleId = Own, target = 1, damageType = 1, skillDamage = [1],
        };
        ConfigMgr.GetBulletConfig().m_mapDic[Own] = new ConfigItemCfgBullet { moveSpeed = 0.7f, point = 1, res = 1, firstHurtRate = 1 };
        for (var i = 0; i < Buffs; i++)
            ConfigMgr.GetBuffConfig().m_mapDic[Own + i] = new ConfigItemCfgBuff { type = eAttribute.PhysicalDefense, mathType = 2, value = 1, targetSelect = 1, targetType = -1 };
    }

    static void Step() => Night.Run(null);

    /// <summary>Guests who never die walk in circles, and fire that flies slowly fills the air.</summary>
    static void Fill(int guests)
    {
        Night.Clear();
        BattleProxy.Instance.IsAutoFight = false;
        GameSettings.PVEMonsterMaxCount = guests;
        Night.Type = PVEBattleType.Loop;
        for (var line = 1; line <= 3; line++)
        {
            foreach (var (x, z) in new[] { (-17, 6), (-6, 6), (-6, -1), (4, -1), (4, 5), (11, 5), (11, -7), (-17, -7), (-17, 6) })
                Night.AddAttackPath(line, x + line, 0, z);
        }

        Night.AddWall(10, [1, 2, 3], 1);
        Night.AddEndPoint(1, 11, 0, -7, 10);
        Night.StartBattle();
        for (var i = 0; i < Towers; i++)
            AddTower(i);
        for (var i = 0; i < guests; i++)
            AddGuest(i);
        for (var i = 0; i < Effects; i++)
            UtilEffect.CreateEffectAtPos(501, default)?.SetAsNotDisapear();
        // Not measured: the bullets need these steps to fill the air.
        for (var i = 0; i < 600; i++)
            Step();
    }

    static void AddTower(int number)
    {
        // Two rows of six: x runs from -10 to 10 in steps of 4, z is -2 or 4. Tower 7 stands at x
        // = -6, z = 4.
        var tower = Night.GetTower(1001, number % 6 * 4 - 10, 0, number / 6 * 6 - 2, eAttackDamageType.PhysicalAttack);
        tower.PhysicalAttack = 10;
        tower.AttackType = 3;
        tower.AttackSpeed = 4;
        Night.AddNormalSkill(tower, Own, 1, -1, -1);
        Night.AddEntity(tower);
    }

    static void AddGuest(int number)
    {
        var guest = Night.GetEnemy(2001);
        guest.InitHp(1_000_000_000_000);
        guest.DefenseType = 1;
        guest.SetMoveSpeed(2);
        // Beyond 300 the numbers repeat, so of 600 guests number 300 gets the same values as
        // number 0.
        Night.SetEnemyData(guest, number % 300, number % 3 + 1, 0, null);
        // Half of int.MaxValue outlasts the measuring and leaves as much room again before a sum
        // with it would overflow.
        for (var buff = 0; buff < Buffs; buff++)
            BuffMgr.AddBuff(Own + buff, guest, guest, null, Field, forceDuration: int.MaxValue / 2);
    }

    /// <summary>Lets the towers hold their fire and what is in the air come down.</summary>
    static void Rest()
    {
        for (var i = 0; i < Field.Towers.Count; i++)
            Field.Towers.GetIndex(i).Skills!.ClearSkill(eSkillTriggerType.NormalSkill);
        // Steps for bullets that are still flying to land, so the next row measures a quiet field.
        for (var i = 0; i < 300; i++)
            Step();
    }

    /// <summary>Builds what there are coins for and plays until it is over.</summary>
    static void Play(Headless game)
    {
        var scripts = Host.Scripts!;
        scripts.Call("Battle.Start", scripts.Table("Maps")!.Get<LuaTable>(1));
        // Fill switched this off, so it has to be set again for the map.
        BattleProxy.Instance.IsAutoFight = true;
        while (Night.IsBattleRunning)
        {
            // Asks for the same three towers again and again while the battle runs, whether or not
            // an earlier request succeeded.
            if (BattleModel.Instance.Now % 30 == 0)
            {
                scripts.Call("Battle.Build", 1002, 5);
                scripts.Call("Battle.Build", 1003, 6);
                scripts.Call("Battle.Build", 1001, 1);
            }

            Step();
        }
    }
}
