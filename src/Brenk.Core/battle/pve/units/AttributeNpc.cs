/*
 * Adds to an enemy what an escorted walker needs: another side and AI, points where he falls down,
 * a walking clip that can be swapped, and a guard against dying. Fall points are kept in
 * ComFallDown, while this class remembers at which indices he has already fallen. OnDispose puts
 * the fields back to their starting values, so nothing of one life leaks into the next.
 */
namespace Brenk;

/// <summary>Somebody who walks the lane for the player and has to arrive.</summary>
[Lua]
public sealed class AttributeNpc : AttributeEnemy
{
    readonly HashSet<int> mFallDowned = [];
    float? mOriginalMoveSpeed;

    public BubbleData? listNpcBubble { get; set; }

    // Frames that he still lies, and that he still walks while falling.
    public int falldown { get; set; }
    public int falldownTime { get; set; } = 30;
    public int fallMoveFrames { get; set; }

    public string MoveAnimName { get; private set; } = ConstString.Move;
    /// <summary>
    /// Stored without the battle's speed and multiplied on reading: 1 at battle speed 2 reads as 2.
    /// Passing the read value back to SetMoveAnim would count that speed twice.
    /// </summary>
    public float MoveAnimSpeed { get => field * BattleModel.Instance.BattleSpeed; private set; } = 1;
    public void SetMoveAnim(string animName, float animSpeed) => (MoveAnimName, MoveAnimSpeed) = (animName, animSpeed);

    public float GetInitMoveSpeed() => mOriginalMoveSpeed ?? 0;

    public override void SetMoveSpeed(float ms)
    {
        // Only the first speed since disposal is kept: after 3 and then 1, GetInitMoveSpeed still
        // gives 3.
        mOriginalMoveSpeed ??= ms;
        base.SetMoveSpeed(ms);
    }

    public bool IsFalledOnIndex(int index) => mFallDowned.Contains(index);
    public void SetAsFalled(int index) => mFallDowned.Add(index);
    public void InitFallDownData() => CheckAndAddComp<ComFallDown>();

    /// <summary>
    /// Without a ComFallDown the point is silently dropped, so InitFallDownData has to come first.
    /// </summary>
    public void AddFallDownPoint(Vector3 p, string downAnim, string upAni, float speedR, float animSpeedR, int downFrames, int moveFrames) =>
        GetComp<ComFallDown>()?.AddFallDownPoint(p, downAnim, upAni, speedR, animSpeedR, downFrames, moveFrames);

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        Category = eEntityCategory.Npc;
        Side = eBattleSide.Defense;
        SetAI(AIKinds.Npc);
        MonsterType = eMonsterType.Npc;
    }

    /// <summary>While the ends of the lanes are protected, he cannot die either.</summary>
    public override long GetFixedHP(long hp)
    {
        if (hp > 0 || !BattleProxy.Instance.IsEndPointProtect)
            return base.GetFixedHP(hp);

        // Reached with hp at 0 or below: −5 becomes 1. The flag passed on is true only for the
        // first rescue of this life.
        EndPointsMgr.CreateProtectEffect(this, !mIsProtected);
        mIsProtected = true;
        return base.GetFixedHP(1);
    }

    bool mIsProtected;

    protected override void OnDispose()
    {
        base.OnDispose();
        mFallDowned.Clear();
        mIsProtected = false;
        mOriginalMoveSpeed = null;
        listNpcBubble = null;
        falldown = 0;
        falldownTime = 30;
        fallMoveFrames = 0;
        SetMoveAnim(ConstString.Move, 1);
    }
}
