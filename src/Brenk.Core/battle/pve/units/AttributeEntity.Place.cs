namespace Brenk;

// Where it is, where it goes and how long it stays.
public abstract partial class AttributeEntity
{
    public Vector3 mPosCurrent { get; set; }
    public Vector3 mPosDst { get; set; }

    public virtual Vector3 PosCurrent
    {
        get => mPosCurrent;
        set
        {
            mPosCurrent = value;
            IsModify = true;
        }
    }

    /// <summary>Where it goes, or what it faces.</summary>
    public Vector3 PosDst => mPosDst;

    public virtual void SetPosDst(Vector3 v)
    {
        IsIgnoreAngle = false;
        mPosDst = v;
        IsModify = true;
    }

    public void SetPosition(float x, float y, float z)
    {
        PosCurrent = new Vector3(x, y, z);
        SetPosDst(PosCurrent);
    }

    // While there is no model, and for places, where it stands.
    public override Vector3 GetPoint(eHangingPoint point) => IsFinishRender && this is not AttributeAffect ? Stage.Current.Point(this, point) : PosCurrent;

    /// <summary>What its model looks at, if it looks at anything.</summary>
    public virtual Vector3? FaceDst => PosDst;

    public virtual AttributeEntity? GetFaceTarget() => null;

    /// <summary>Which way it looks, in degrees from +z to +x.</summary>
    public virtual float AngleY => Angles.ToEuler(Angles.Look(PosDst - PosCurrent)).Y;

    /// <summary>Degrees that it has yet to turn.</summary>
    public float mDstAngle { get => GetBasicData(eAttribute.mDstAngle, Const.DefaultAngle); set => SetBasicData(eAttribute.mDstAngle, value); }

    public bool IsIgnoreAngle { get => GetBoolData(eAttribute.IsIgnoreAngle, false); set => SetBoolData(eAttribute.IsIgnoreAngle, value); }

    /// <summary>Whether it has turned far enough to attack.</summary>
    public virtual bool IsAngleOkNow() => mDstAngle < Const.AttackTurnAngle;

    public void ClearAngle()
    {
        IsIgnoreAngle = true;
        mDstAngle = Const.DefaultAngle;
    }

    /// <summary>Shows at once where it looks now.</summary>
    public void SafeUpdateRotation() => Stage.Current.Refresh(this);

    /// <summary>Its death has been seen to.</summary>
    public bool IsHandleDead { get => GetBoolData(eAttribute.IsHandleDead, false); set => SetBoolData(eAttribute.IsHandleDead, value); }

    public bool IsChase { get => GetBoolData(eAttribute.IsChase, false); set => SetBoolData(eAttribute.IsChase, value); }

    /// <summary>−1: nobody. 0 is the first entity of a battle.</summary>
    public int ChaseTargetId => GetIntData(eAttribute.ChaseTarget, -1);

    public AttributeEntity? ChaseTarget
    {
        set
        {
            SetIntData(eAttribute.ChaseTarget, value?.ID ?? -1);
            IsChase = value != null;
        }
    }

    /// <summary>The frame from which it has so long to stay; −1: for good.</summary>
    public int LastDisappearFrame { get => GetIntData(eAttribute.mLastDisappearFrame, -1); set => SetIntData(eAttribute.mLastDisappearFrame, value); }
    public int DisappearFrame { get => GetIntData(eAttribute.mDisappearFrame, 10); set => SetIntData(eAttribute.mDisappearFrame, value); }

    public virtual void SetDisappearTime(int time, int intervalFrame)
    {
        LastDisappearFrame = time;
        DisappearFrame = intervalFrame;
    }

    public void AddDisappearTime(int frame) => DisappearFrame += frame;
    public void SetAsNotDisapear() => LastDisappearFrame = -1;

    /// <summary>It goes at the next chance.</summary>
    public void ClearDisappearTime() => SetDisappearTime(0, 0);

    public bool IsToDisappear() => LastDisappearFrame != -1 && LastDisappearFrame + DisappearFrame < BattleModel.Instance.Now;
    public int FramesToDisappear() => Math.Max(0, LastDisappearFrame + DisappearFrame - BattleModel.Instance.Now);

    void ClearPlace()
    {
        mPosCurrent = default;
        mPosDst = default;
    }
}
