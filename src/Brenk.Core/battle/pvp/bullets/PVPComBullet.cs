/*
 * Holds the running numbers of bullets in three components: waiting and flight, the sweep of a
 * scraping bullet, and the damage of a sticky one. They decide little themselves; other code
 * writes and reads them, and OnDispose sets them back so that no value is left over.
 */
namespace Brenk;

/// <summary>How long a bullet waits and flies.</summary>
public sealed class PVPComBullet : ICom
{
    public bool IsExplose { get; set; }
    public bool IsLooked { get; set; }
    public bool DoExplodeNow { get; set; }
    public int CurDelayFrames { get; set; }
    public int DelayFrames { get; set; }
    public int TotalMoveFrames { get; set; }
    public int CurMoveFrames { get; set; }
    /// <summary>
    /// The last frame counts as waiting too: with DelayFrames 3 it waits at 0 to 3 and is free at
    /// 4, and with 0 it still waits at 0.
    /// </summary>
    public bool IsWaitTimeNow() => CurDelayFrames <= DelayFrames;

    protected override void OnDispose()
    {
        IsExplose = IsLooked = DoExplodeNow = false;
        CurDelayFrames = DelayFrames = TotalMoveFrames = CurMoveFrames = 0;
    }
}

/// <summary>The sweep of a scraping bullet.</summary>
public sealed class PVPComScrape : ICom
{
    /// <summary>
    /// Ids struck in the current direction; emptied at the start and at the turn.
    /// </summary>
    readonly List<int> mAttackedList = [];

    public Vector3 MoveDir { get; set; }
    public int ForwardFrames { get; private set; }
    public float MoveSpeed { get; private set; }

    public void InitMoveCurve(int totalFrame, float moveSpeed)
    {
        ForwardFrames = totalFrame;
        MoveSpeed = moveSpeed;
        mAttackedList.Clear();
    }

    public bool IsAttacked(int id) => mAttackedList.Contains(id);
    public void AddAttacked(int id) => mAttackedList.Add(id);

    /// <summary>On its way back, it can hit everybody once more.</summary>
    public void GoBack() => mAttackedList.Clear();

    protected override void OnDispose()
    {
        // Empties the list of those struck as well.
        InitMoveCurve(0, 0);
        MoveDir = default;
    }
}

/// <summary>What a sticky bullet does to whom it sits on.</summary>
public sealed class PVPComDamageHost : ICom
{
    public int DamageInterval { get; set; }
    public float DamagePercent { get; set; }
    public int ExplodeAddDamageInterval { get; set; }
    public int MaxExplodeAddDamageCount { get; set; }
    public float ExplodeDamagePercent { get; set; }

    protected override void OnDispose()
    {
        DamageInterval = ExplodeAddDamageInterval = MaxExplodeAddDamageCount = 0;
        DamagePercent = ExplodeDamagePercent = 0;
    }
}
