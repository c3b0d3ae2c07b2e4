/*
 * Moves its object along Lane, shifted by Beside, and swings the child named "turn" towards the
 * way it goes. After the last point it jumps back to the first and starts over.
 */
namespace Brenk;

/// <summary>A guest that follows the lane from end to end, again and again.</summary>
public sealed class Walker : Behaviour
{
    readonly List<Vector3> mLane = [];
    SceneObject mTurn = null!;
    /// <summary>
    /// Index of the point it walks to, from 1 to the last; point 0 is just where each round begins.
    /// </summary>
    int mNext = 1;

    [TemplateField] public float Speed { get; set; } = 2;

    /// <summary>How far beside the middle of the lane it keeps.</summary>
    [TemplateField] public float Beside { get; set; }

    [TemplateField] public List<Vector3> Lane { get; set; } = [];

    protected override void Start()
    {
        foreach (var point in Lane)
            mLane.Add(point + new Vector3(Beside, 0, Beside));
        mTurn = Owner.Find("turn")!;
        Owner.GetInChildren<Animator>(inactive: false)?.Play("run");
    }

    protected override void Update(float seconds)
    {
        // With fewer than two points mNext would lie outside the list.
        if (mLane.Count < 2)
            return;

        Owner.Position = Vec.MoveTowards(Owner.Position, mLane[mNext], Speed * seconds);
        if (Owner.Position == mLane[mNext])
        {
            mNext++;
            if (mNext == mLane.Count)
            {
                Owner.Position = mLane[0];
                mNext = 1;
            }
        }

        var way = mLane[mNext] - Owner.Position;
        var goal = Angles.ToEuler(Angles.Look(way)).Y;
        // Turns by a share of the angle that is left: 0.16 of it in a frame of 0.02 seconds. From
        // 0.125 seconds on the share is 1, so a slow frame cannot turn it too far.
        var turned = mTurn.LocalEuler.Y + Angles.Difference(mTurn.LocalEuler.Y, goal) * Numbers.Clamp01(8 * seconds);
        mTurn.LocalEuler = new Vector3(0, turned, 0);
    }
}
