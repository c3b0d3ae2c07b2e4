namespace Brenk;

/// <summary>One side of a gate. Who steps in comes out at the other side, further along his lane.</summary>
public sealed class AttributeGate : AttributeEntity
{
    readonly List<AttributeGate> mListGate = [];

    /// <summary>The lane of whoever has opened it, and where it stands there.</summary>
    public AttackLine? AttackPaths { get; set; }
    public ComForwardData DataTransfer { get; set; }

    /// <summary>Frames that it takes to pass.</summary>
    public int TotalFrameTranfer { get; set; }

    public string EffectPath { get; set; } = "";
    public int IDEffectOnTransferCompleteFrom { get; set; }
    public int IDEffectOnTransferCompleteTo { get; set; }

    public void AddGate(AttributeGate target) => mListGate.Add(target);
    public bool IsHasGate() => mListGate.Count > 0;
    public Vector3 GatePos => mListGate[0].DataTransfer.Pos;
    public int NextLineIndex => mListGate[0].DataTransfer.NextIndex;

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        SetAI(AIKinds.Gate);
        Category = eEntityCategory.Gate;
        AddComp<ComPVESkills>();
        AddComp<ComTarget>().SetRange(eRangeType.Circle, 1, 1);
    }

    /// <summary>Once it is known which of the two sides it is.</summary>
    public void LoadConfigGate(ConfigItemCfgGate row)
    {
        ViewAssetPath = $"Battle/Gate/{EffectPath}{ConstString.Template}";
        SetDisappearTime(BattleModel.Instance.Now, UtilBattle.GetFrameByTime(row.liveSecs));
        TotalFrameTranfer = UtilBattle.GetFrameByTime(row.duration);
    }

    public bool IsCanTransfer(AttributeEnemy target) =>
        IsHasGate() && GetComp<ComTarget>()!.IsInRange(PosCurrent, target.PosCurrent, target.HitRadius) && target.PosCurrent != GatePos;

    public bool IsReadyToTransfer(AttributeEnemy target, int now) => now >= TotalFrameTranfer + target.timestampTransfer;

    protected override void OnDispose()
    {
        base.OnDispose();
        mListGate.Clear();
        AttackPaths = null;
        DataTransfer = default;
        TotalFrameTranfer = 0;
        EffectPath = "";
        IDEffectOnTransferCompleteFrom = 0;
        IDEffectOnTransferCompleteTo = 0;
    }
}
