/*
 * Keeps the tower's direction in Aim and marks the tower as modified whenever it is set here. A
 * forced point stays in FaceDst until ClearAim, which runs on disposal.
 */
namespace Brenk;

// Where it looks.
public partial class AttributeTower
{
    Vector3? mForcedFace;

    public TowerAim Aim { get; } = new();

    /// <summary>Which way it stands, in degrees.</summary>
    public float BodyYaw
    {
        get => Aim.BodyYaw;
        set
        {
            Aim.Stand(value);
            IsModify = true;
        }
    }

    public override Vector3? FaceDst => mForcedFace;
    /// <summary>
    /// Body and turn are added without wrapping: 350 and 20 give 370.
    /// </summary>
    public override float AngleY => Aim.BodyYaw + Aim.TurnYaw;

    /// <summary>Looks there at once.</summary>
    public void ForceFacePos(Vector3 targetPos)
    {
        mForcedFace = targetPos;
        Aim.Force(this, targetPos);
        IsModify = true;
    }

    void ClearAim()
    {
        mForcedFace = null;
        Aim.Clear();
    }
}
