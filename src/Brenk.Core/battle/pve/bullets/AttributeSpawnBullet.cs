namespace Brenk;

/// <summary>A bullet out of which somebody comes.</summary>
[Lua]
public sealed class AttributeSpawnBullet : AttributeAOEBullet
{
    public int monsterID { get; set; }
    public int count { get; set; } = 1;
    public int distance { get; set; }

    // Where he goes on from.
    public Vector3 pos { get; set; }
    public AttackLine? AttackPaths { get; set; }
    public int AttackPathIndex { get; set; }

    protected override void OnDispose()
    {
        base.OnDispose();
        monsterID = 0;
        count = 1;
        distance = 0;
        pos = default;
        AttackPaths = null;
        AttackPathIndex = 0;
    }
}
