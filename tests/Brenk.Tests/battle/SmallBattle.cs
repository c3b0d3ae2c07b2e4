namespace Brenk.Tests;

/// <summary>
/// A battle small enough to follow: one lane of 40 units from left to right, an end with lives, and the tables of the test.
/// Its clock moves only with <see cref="Step"/>.
/// </summary>
public sealed class SmallBattle : SmallFight
{
    public const int Lane = 1;
    public const int End = 1;

    /// <param name="tables">One table a line: CfgSkill {10:{"type":SkillRepeat}}. All others are empty.</param>
    public SmallBattle(string tables = "", int lives = 10) : base(tables) => Begin(lives);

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
    public long Lives => Datas.comWallHP.GetHpByLine(Lane);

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

    protected override void Clear() => Battle.Clear();
}
