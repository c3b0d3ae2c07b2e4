namespace Brenk;

/// <summary>Sends copies of a thing of the scene to a part of the interface, one after another, and tells when all are there.</summary>
public sealed class FlyChildByCount : LuaCallBackMono
{
    readonly List<SceneObject> mFlyList = [], mCacheList = [];
    Vector3 mTargetPos;
    float mCurTime;
    int mCurCount;

    [TemplateField] public SceneObject? Prefab { get; set; }

    /// <summary>Seconds from one to the next.</summary>
    [TemplateField] public float Interval { get; set; } = 0.1f;

    [TemplateField] public int FlyCount { get; set; } = 5;

    /// <summary>It takes the function over.</summary>
    public void InitData(Vector3 uiPos, int childCount, LuaFunction call)
    {
        SetTarget(uiPos);
        (mCurTime, mCurCount, FlyCount) = (0, 0, childCount);
        SetCallBack(call);
    }

    /// <summary>The point of the scene that lies under a part of the interface, as far from the camera as the copies are.</summary>
    public void SetTarget(Vector3 uiWorldPoint)
    {
        var (main, screen) = (MainCamera.Instance, UICamera.Instance.WorldToScreenPoint(uiWorldPoint));
        mTargetPos = main.FromScreenPoint(screen with { Z = main.WorldToScreenPoint(Owner.Position).Z });
    }

    /// <summary>A copy has arrived and waits for its next flight.</summary>
    public void FlyItemCallBack(SceneObject go)
    {
        if (mFlyList.Remove(go))
            mCacheList.Add(go);
    }

    protected override void OnCreate() => Prefab?.Active = false;
    protected override void OnEnable() => (mCurTime, mCurCount) = (0, 0);
    protected override void OnDisable() => Finish();

    protected override void Update(float seconds)
    {
        if (mCurCount >= FlyCount)
        {
            if (mFlyList.Count == 0)
                Finish();
            return;
        }

        mCurTime += seconds;
        if (mCurTime <= Interval)
            return;

        mCurTime = 0;
        mCurCount++;
        FlyOne();
    }

    void FlyOne()
    {
        var copy = TakeIdle() ?? UtilGameObject.Clone(Prefab!, null, Prefab!.Parent);
        var flight = copy.Get<FlyToScreenPoint>()!;
        flight.ResetFly();
        (flight.targetPos, flight.CallBack) = (mTargetPos, FlyItemCallBack);
        (copy.LocalPosition, copy.LocalScale) = (Vector3.Zero, Vector3.One);
        copy.LocalEuler = new Vector3(0, Rng.Shared.Int(0, 360), 0);
        copy.Active = true;
        mFlyList.Add(copy);
    }

    SceneObject? TakeIdle()
    {
        mCacheList.RemoveAll(copy => !copy.IsAlive());
        if (mCacheList.Count == 0)
            return null;

        var idle = mCacheList[0];
        mCacheList.RemoveAt(0);
        return idle;
    }

    // Each is on one of the lists, so one that is hidden here has nothing left to tell.
    void Finish()
    {
        while (mFlyList.Count > 0)
        {
            var copy = mFlyList[^1];
            FlyItemCallBack(copy);
            copy.Active = false;
        }

        CheckCallBack();
    }
}
