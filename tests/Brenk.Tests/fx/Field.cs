/*
 * Opens a fresh battle on the shared BattleController and clears it again in Dispose, so two of
 * these must not be in use at once. The constructor lays the path, wall and end point before it
 * starts the battle. Tower and Guest take an entity from the controller, fill it in and add it
 * last.
 */
namespace Brenk.Tests;

/// <summary>A battle in the running game, on one lane of 40 units, with all that is to be seen of it.</summary>
sealed class Field : IDisposable
{
    const int Lane = 1;

    public Field(int lives = 10)
    {
        Host.Scripts!.Table("Battle")!.Set("over", true);       // or the scripts would end this one as their own
        Battle.Clear();
        Battle.Init();
        foreach (var x in new[] { -20, 0, 20 })
            Battle.AddAttackPath(Lane, x, 0, 0);
        Battle.AddWall(lives, [Lane], 1);
        Battle.AddEndPoint(1, 20, 0, 0, lives);
        Battle.StartBattle();
    }

    public static BattleController Battle => BattleController.Instance;

    public AttributeTower Tower(float x, float z, int trick = 0)
    {
        var tower = Battle.GetTower(1001, x, 0, z, eAttackDamageType.PhysicalAttack);
        tower.ViewAssetPath = "Battle/Constellation/1001.tmpl";
        // Keeps the tower from gaining energy by itself, as tests compare exact sums.
        tower.EnergyRecovorPerFrame = 0;
        tower.InitHp(1);
        if (trick != 0)
            Battle.AddSkillById(tower, trick, 1);
        Battle.AddEntity(tower);
        return tower;
    }

    public AttributeEnemy Guest(float x, string model = "Battle/Role/2001.tmpl", Action<AttributeEnemy>? prepare = null)
    {
        var guest = Battle.GetEnemy(2001);
        guest.ViewAssetPath = model;
        guest.InitHp(100);
        guest.SetPosition(x, 0, 0);
        // Number 1 is the point at x = 0, so a guest does not turn back to the first one at -20.
        var way = guest.GetComp<ComForward>()!;
        (way.AttackPaths, way.NextAttackPathIndex) = (BattleProxy.Instance.Map.GetPath(Lane), 1);
        // The caller's changes have to be in place before the battle takes the guest up.
        prepare?.Invoke(guest);
        Battle.AddEntity(guest);
        return guest;
    }

    public void Dispose()
    {
        Battle.Clear();
        ConstApp.SetFps(60);
    }
}
