namespace Brenk;

/// <summary>A piece of a guest that goes back to the others.</summary>
[Lua]
public sealed class AttributePieceEnemy : AttributeEnemy
{
    public Vector3 startPos { get; set; }
    public Vector3 targetPosition { get; set; }

    /// <summary>Frames for the way back, and those gone by.</summary>
    public int MoveFrames { get; set; }
    public int CurMoveFrames { get; set; }
    public int StartFrame { get; set; }

    /// <summary>The pieces of one guest have the same number; together they cast this skill.</summary>
    public int PieceId { get; set; }
    public int PieceBackSkill { get; set; }

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        SetAI(AIKinds.PieceEnemy);
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        startPos = default;
        targetPosition = default;
        MoveFrames = 0;
        CurMoveFrames = 0;
        StartFrame = 0;
        PieceId = 0;
        PieceBackSkill = 0;
    }
}
