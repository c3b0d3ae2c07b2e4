/*
 * Queues reward rows and lets them out one at a time, at the pace of a repeating timer. Add starts
 * the timer if it is idle and releases the first row at once; later rows wait for its ticks.
 * Release stops the timer when it finds the queue empty, so mTimer is Idle only while nothing is
 * being paced.
 */
namespace Brenk;

/// <summary>What the player has won, and short words to him.</summary>
public sealed record RewardTipData(string Content, string Icon = "", bool IsNeedIcon = true, bool IsNeedFitter = true) : UIPoolableData;

/// <summary>Lets such rows rise from the bottom of the screen, one after the other.</summary>
public sealed class RewardTipMgr : QSingleton<RewardTipMgr>
{
    const int Idle = -1;

    /// <summary>What the lowest row leaves free below it: buttons, mostly.</summary>
    const float Bottom = 184;

    readonly Queue<RewardTipData> mQueue = [];
    readonly SceneObject mRoot = new(nameof(RewardTipMgr));
    readonly Canvas mCanvas;
    int mTimer = Idle;

    public RewardTipMgr()
    {
        var rect = mRoot.Add<UIRect>();
        // With pivot and anchors at the bottom, the group grows upwards and its lower edge stays
        // at Bottom.
        rect.Pivot = new Vector2(0.5f, 0);
        mRoot.Add<LineGroup>().Vertical = true;
        mRoot.Get<LineGroup>()!.Align = Align.LowerCenter;
        mRoot.Add<ContentFitter>().Vertical = Fit.Preferred;
        mCanvas = ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_ABSOLUTE_TOP, mRoot);
        rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f, 0);
        rect.AnchoredPosition = new Vector2(0, Bottom);
    }

    public void Show(string text) => Add(new RewardTipData(text, IsNeedIcon: false));

    public void Add(RewardTipData data)
    {
        mQueue.Enqueue(data);
        // The running timer will reach this row; releasing it now would break the spacing.
        if (mTimer != Idle)
            return;

        mTimer = Gamer.Get<CompTimer>()!.EveryTime(Const.tREWARD_TIP_TIME, _ => Release());
        Release();
    }

    void Release()
    {
        // The timer outlives the last row by one tick, so a row added in between still keeps its
        // distance.
        if (!mQueue.TryDequeue(out var data))
        {
            Gamer.Get<CompTimer>()!.RemoveTime(mTimer);
            mTimer = Idle;
            return;
        }

        var row = UIPoolableFactory.Get<RewardTipComp, RewardTipData>(data);
        row.Owner.SetParent(mRoot, keepWorld: false);
        row.Owner.SetLayers(mRoot.Layer);
        // The newest row goes last in the vertical group, which puts it below the older ones.
        row.Owner.SiblingIndex = int.MaxValue;
        ViewMgr.Instance.SetCanvasSortingOrder(mCanvas, CANVAS_TAG.ROOT_ABSOLUTE_TOP);
    }
}
