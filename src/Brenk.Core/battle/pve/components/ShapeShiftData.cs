namespace Brenk;

/// <summary>The other shape of a guest, and when it takes it.</summary>
public sealed class ShapeShiftData
{
    readonly AttributeEntity mOwner;
    readonly ConfigItemCfgShapeShift mRow;
    readonly HashSet<int> mShiftedPoints = [];
    readonly HashSet<int> mShiftedBackPoints = [];

    public ShapeShiftData(int id, AttributeEntity owner)
    {
        Id = id;
        mOwner = owner;
        mRow = ConfigMgr.GetShapeShift().GetItem(id) ?? throw new ArgumentException($"{owner.ConfigId} cannot take the shape {id}: there is no such row.");
        ShiftTriggerType = (eShapeShiftTrigger)mRow.shiftType;
        ShiftTriggerCd = UtilBattle.GetFrameByTime(mRow.shiftTrigger);
        ShiftDuration = UtilBattle.GetFrameByTime(mRow.duration);
        ShiftTime = UtilBattle.GetFrameByTime(mRow.shiftTime);
    }

    public int Id { get; }
    public eShapeShiftTrigger ShiftTriggerType { get; set; }

    /// <summary>The part of the health, or the number of hits, at which it changes.</summary>
    public float TriggerValue => mRow.shiftTrigger;

    // Frames between changes, in the other shape, and for the change itself.
    public int ShiftTriggerCd { get; set; }
    public int ShiftDuration { get; set; }
    public int ShiftTime { get; }

    public int LastShiftFrame { get; set; }

    /// <summary>The frame in which something else than time began the change; 0 or less: nothing has.</summary>
    public int ForceShiftStart { get; set; } = -1;

    public string AnimStr => mRow.animStr ?? "";
    public string BackAnimStr => mRow.backAnimStr ?? "";
    public string ShiftMoveAnim => mRow.moveAnim ?? "";
    public List<int> FxId => mRow.fxId ?? [];
    public List<int> BackFxId => mRow.backFxId ?? [];

    public bool InStealth => mRow.stealth != 0;
    public bool IsHideModel => mRow.hide != 0;
    public int AlterDefendType => mRow.attribute;

    public List<int> ShiftPoints => mRow.shiftPoints ?? [];
    public List<int> ShiftBackPoints => mRow.shiftBackPoints ?? [];
    public bool IsShiftedForPoint(int index) => mShiftedPoints.Contains(index);
    public void AddShiftedPoint(int index) => mShiftedPoints.Add(index);
    public bool IsShiftedBackForPoint(int index) => mShiftedBackPoints.Contains(index);
    public void AddShiftedBackPoint(int index) => mShiftedBackPoints.Add(index);

    public bool IsInShiftShape
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            var sign = value ? 1 : -1;
            mOwner.BasicAtt?.Add(eAttribute.MoveSpeed, mRow.addMove * sign);
            mOwner.BasicAtt?.Add(eAttribute.PhysicalDefense, mRow.addPhyDef * sign);
            mOwner.BasicAtt?.Add(eAttribute.MagicDefense, mRow.addMagDef * sign);
            mOwner.CalAttribute();
        }
    }

    /// <summary>The owner has entered.</summary>
    public void Init()
    {
        if (ShiftTriggerType == eShapeShiftTrigger.Cd)
            LastShiftFrame = BattleModel.Instance.Now;
    }
}
