namespace Brenk;

/// <summary>Lets a stream of copies fly to a point while it is switched on, and then tells the scripts.</summary>
public sealed class FlyEffectTool : LuaCallBackMono
{
    readonly List<SceneObject> mFlying = [];
    readonly Stack<SceneObject> mIdle = [];
    float mCurTime;
    int mCurCount;

    [TemplateField] public SceneObject? targetPoint { get; set; }
    [TemplateField] public SceneObject? Prefab { get; set; }

    /// <summary>Units of the interface a second, as those of <see cref="RndOffset"/>.</summary>
    [TemplateField] public float FlySpeed { get; set; } = 1000;

    /// <summary>Seconds from one copy to the next.</summary>
    [TemplateField] public float Interval { get; set; } = 0.1f;
    [TemplateField] public int FlyCount { get; set; } = 5;

    /// <summary>How far from the original they may begin.</summary>
    [TemplateField] public Vector2 RndOffset { get; set; } = new(10, 50);

    protected override void OnCreate() => Prefab?.Active = false;
    protected override void OnEnable() => (mCurTime, mCurCount) = (0, 0);
    protected override void OnDisable() => Finish();

    protected override void Update(float seconds)
    {
        var isBusy = mCurCount < FlyCount;
        if (isBusy && (mCurTime += seconds) > Interval)
        {
            mCurTime = 0;
            mCurCount++;
            FlyOne();
        }

        foreach (var item in mFlying)
            isBusy |= item.Active && Move(item, FlySpeed * seconds);
        if (!isBusy)
            Finish();
    }

    bool Move(SceneObject item, float step)
    {
        var way = (item.Parent?.PointToLocal(targetPoint!.Position) ?? targetPoint!.Position) - item.LocalPosition;
        if (step > way.Length())
            item.Active = false;
        else
            item.LocalPosition += Vec.Normalize(way) * step;
        return item.Active;
    }

    void FlyOne()
    {
        if (Prefab is not { } original)
            return;

        if (!mIdle.TryPop(out var item))
            item = original.Clone(original.Parent);
        item.Active = true;
        item.LocalPosition = original.LocalPosition + Rng.Shared.Direction() * Rng.Shared.Float(RndOffset.X, RndOffset.Y);
        mFlying.Add(item);
    }

    void Finish()
    {
        foreach (var item in mFlying)
        {
            item.Active = false;
            mIdle.Push(item);
        }

        mFlying.Clear();
        Owner.Active = false;
        CheckCallBack();
    }
}
