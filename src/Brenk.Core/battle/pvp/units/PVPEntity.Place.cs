/*
 * Keeps where an entity stands, where it faces, whether it is visible, and some values for its
 * view. InitPos moves it at once, while SetPos hands BaseData a position for the end of the frame.
 * SetPos, SetRenderPos and SetAnimationState also raise IsModify. Facing comes from the move
 * target if there is one, otherwise from the side. OnDispose calls ClearPlace to reset the fields
 * declared here.
 */
namespace Brenk;

// Where it is, and what its view reads.
public abstract partial class PVPEntity
{
    string? mObjectPoolPath;

    public Vector3 GetInitPos() => mInitPos;
    /// <summary>
    /// InitPos does not write this, so it has to be set on its own.
    /// </summary>
    public Vector3 mInitPos { get; set; }

    /// <summary>Puts it there at once.</summary>
    public void InitPos(Vector3 position) => BaseData.InitPos(position);

    /// <summary>It will be there when the frame is over.</summary>
    public virtual void SetPos(Vector3 position, PVPDatas datas)
    {
        IsModify = true;
        BaseData.SetPos(position);
    }

    public void Sync() => BaseData.Sync();

    public void SetRenderPos(Vector3 position)
    {
        IsModify = true;
        BaseData.RenderPos = position;
    }

    public override Vector3 GetPoint(eHangingPoint point) => PVPRenderCtrl.Instance.GetPoint(ID, (int)point);

    /// <summary>Frames that it takes so far.</summary>
    public int GetFrame(float distance) => MoveSpeed < 0.1f ? 1 : GetTotalFrame(distance, MoveSpeed);
    /// <summary>
    /// The fraction is dropped and the result is at least 1: distance 10 at speed 3 gives 3,
    /// distance 1 gives 1. GetFrame catches speeds below 0.1, but direct callers must not pass
    /// zero.
    /// </summary>
    public static int GetTotalFrame(float dis, float speed) => Math.Max(1, (int)(dis / speed));

    /// <summary>
    /// Without a target component this is 0, which GetFacceDir takes as nobody and answers with
    /// DefaultFace.
    /// </summary>
    public int GetFaceTargetId() => TargetData?.MoveTargetId ?? 0;

    /// <summary>Towards whom it goes, otherwise as its side stands.</summary>
    public Vector3 GetFacceDir(PVPDatas datas) =>
        GetFaceTargetId() is > 0 and var id && datas.Get(id) is { } target ? (target.BaseData.Position - BaseData.Position) with { Y = 0 } : DefaultFace();

    /// <summary>A direction; the constants are angles.</summary>
    public Vector3 DefaultFace() => Vec.TurnY(Vector3.UnitZ, (Side == eBattleSide.Attack ? ConstPVP.AttackRotation : ConstPVP.DefenseRotation).Y);

    /// <summary>A point beside it, given as it looks.</summary>
    public Vector3 GetRelativePos(Vector3 relativePos, PVPDatas datas) =>
        BaseData.Position + Vec.TurnY(relativePos, Angles.ToEuler(Angles.Look(GetFacceDir(datas))).Y);

    public override eAnimationState AnimationState => BaseData.AnimationState;

    public void SetAnimationState(eAnimationState state)
    {
        // With PrevState at Null, a second attack in a row still differs from what came before.
        if (state == eAnimationState.Attack)
            BaseData.PrevState = eAnimationState.Null;
        BaseData.AnimationState = state;
        IsModify = true;
    }

    /// <summary>
    /// Without an AI component the name is null, matches neither state, and the answer is false.
    /// </summary>
    public bool IsMoving => GetComp<PVPComAI>()?.CurrentName is (int)eConstAI.Move or (int)eConstAI.MoveForward;

    bool mVisible = true;
    public void SetVisible(bool visible) => mVisible = visible;
    public bool GetVisible() => mVisible;

    /// <summary>
    /// Built on the first read and then kept, so Path and Category must be set before anyone asks.
    /// A later change to them shows only after ClearPlace.
    /// </summary>
    public string ObjectPoolPath => mObjectPoolPath ??= $"{BaseData.Path}_{Category}";
    public bool UseDirectionBySide { get; set; }
    public eEffectRotateOption RatateOption { get; set; } = eEffectRotateOption.Default;
    public bool IsShowKillUI { get; set; } = true;
    public int MaskEndFrames { get; set; }
    public int MaskSkillId { get; set; }
    public float NomalSkillAnimTime { get; set; }
    public float ActiveSkillAnimTime { get; set; }
    public BubbleUnit? EscapeBubbleData { get; set; }
    public BubbleData? RandomBubbleData { get; set; }
    public float RndBubbleInterval { get; set; }

    /// <summary>Tells its view something, if there is one. What fails there must not change the fight.</summary>
    public void HandleRenderEvent(int key, object? o)
    {
        if (!PVPController.IsRender)
            return;

        // Handlers run only when rendering, so an exception let through would break off the logic
        // here but not in a run without views.
        try
        {
            GetComp<ComRenderEvent>()?.Handle(key, o);
        }
        catch (Exception e)
        {
            UtilReport.ReportError(e);
        }
    }

    /// <summary>
    /// Visibility and IsShowKillUI go back to true, not false, to match their initial values. A new
    /// field in this part needs its line here.
    /// </summary>
    void ClearPlace()
    {
        mObjectPoolPath = null;
        mInitPos = default;
        mVisible = true;
        UseDirectionBySide = false;
        RatateOption = eEffectRotateOption.Default;
        IsShowKillUI = true;
        MaskEndFrames = 0;
        MaskSkillId = 0;
        NomalSkillAnimTime = 0;
        ActiveSkillAnimTime = 0;
        EscapeBubbleData = null;
        RandomBubbleData = null;
        RndBubbleInterval = 0;
    }
}
