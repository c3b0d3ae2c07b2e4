namespace Brenk;

/// <summary>Turns its object step by step: ever slower to one of its slots, or on and on.</summary>
public sealed class WheelRotate : Behaviour
{
    LuaFunction? mCallback;

    /// <summary>From the share of the way to how much shorter than the longest a step is.</summary>
    [TemplateField] public Curve _curve { get; set; } = Curve.Straight();

    /// <summary>Stays upright while the wheel turns.</summary>
    [TemplateField] public SceneObject? Target { get; set; }

    /// <summary>The slot that it stands at.</summary>
    [TemplateField] public int CurIndex { get; set; }
    [TemplateField] public int CountPerRound { get; set; }

    /// <summary>Seconds for a whole run, if all steps were the longest.</summary>
    [TemplateField] public float TotalTimeFactor { get; set; } = 5;

    /// <summary>Degrees at slot 0, and from each to the next; negative ones turn clockwise.</summary>
    [TemplateField] public float Offset { get; set; }
    [TemplateField] public float Angle { get; set; }

    /// <summary>Seconds a step, on and on.</summary>
    [TemplateField] public float IdelSeconds { get; set; } = 0.3f;

    public int GetFixIndex() => CurIndex % CountPerRound;
    public void SetCurIndex(int index) => CurIndex = index;

    /// <summary>Goes on from where it stands. The wheel owns the function, which is called at the end.</summary>
    public void PlayAnimation(int targetIndex, int Round, int countPerRound, float angel, LuaFunction? callback)
    {
        StopAnim();
        (Angle, CountPerRound, mCallback) = (angel, countPerRound, callback);
        MotorFunction.InvokeStart(this, Run(targetIndex + countPerRound * Round));
    }

    public void PlayIdle(int countPerRound, float angle)
    {
        StopAnim();
        (Angle, CountPerRound) = (angle, countPerRound);
        MotorFunction.InvokeStart(this, RunOn());
    }

    /// <summary>It stays as it is, and nobody is told.</summary>
    public void StopAnim()
    {
        StopRoutines();
        mCallback?.Dispose();
        mCallback = null;
    }

    // For whoever draws the wheel.
    public void Test() => PlayAnimation(4, 6, 8, -45, null);
    public void TestIdle() => PlayIdle(8, -45);

    IEnumerator<Wait?> Run(int total)
    {
        Turn();
        while (CurIndex < total)
        {
            yield return Wait.Seconds((1 - _curve.At(CurIndex / (float)total)) * TotalTimeFactor / total);
            CurIndex++;
            Turn();
        }

        // The function may start the next run.
        var callback = mCallback;
        mCallback = null;
        callback?.CallOnce();
    }

    IEnumerator<Wait?> RunOn()
    {
        while (true)
        {
            CurIndex = (CurIndex + 1) % Math.Max(1, CountPerRound);
            Turn();
            yield return Wait.Seconds(IdelSeconds);
        }
    }

    void Turn()
    {
        Owner.LocalEuler = new Vector3(0, 0, Angle * CurIndex + Offset);
        Target.OrNull()?.Rotation = Quaternion.Identity;
    }

    protected override void Removed() => StopAnim();
}
