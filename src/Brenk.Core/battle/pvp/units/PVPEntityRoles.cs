namespace Brenk;

public sealed class PVPEntityBoss : PVPEntityRole;

/// <summary>The image of a general. It goes with him, or when its time is over.</summary>
public sealed class PVPEntityClone : PVPEntityRole
{
    public override bool IsCanReborn => false;

    /// <summary>It goes on while its general casts.</summary>
    public override bool IsShouldAddHalfPause => PVPHalfPauseMgr.IsEntityHalfPausing(GetComp<PVPComClone>()?.CloneParent);

    public override void Init()
    {
        base.Init();
        AddComp<PVPComClone>();
    }
}

/// <summary>Waits at the edge until one of his side has fallen.</summary>
public sealed class PVPEntityReserve : PVPEntityRole
{
    public override bool IsCanReborn => false;
    public int PreshowDisappearEffectID { get; set; }
    public int AppearEffectID { get; set; }
    public bool IsInBattle { get; set; }

    protected override void OnDispose()
    {
        base.OnDispose();
        IsInBattle = false;
    }
}
