/*
 * Keeps lists of the tips now shown, by the object they hang on, and takes the items from a shared
 * pool. Show adds an item or writes over one when the list is full; the item's own timer brings it
 * back through CloseItem. Before the template is loaded Body is null, and nothing is made.
 */
namespace Brenk;

/// <summary>Short words over a place, at most three at a time.</summary>
public sealed class BattleTipMgr : ResouceBase<BattleTipMgr>
{
    const int PerMonsterShowNum = 3;

    readonly Dictionary<SceneObject, List<BattleTipItem>> mShown = [];
    SceneObject? mRoot;

    public enum TextType
    {
        Normal,
        Crit,
    }

    internal SceneObject Root => mRoot.OrNull() ?? (mRoot = HudRoot.Make("battleTinpMgr", ConstLayer.Default, 2000));
    internal SceneObject? Body => IsLoaded ? GetPrefab(0) : null;

    protected override List<string> GetResourcePath() => ["Battle/UI/BattleTipText.tmpl"];

    /// <summary>A few are made at once, so that the first words come without a jerk.</summary>
    protected override void OnResLoaded()
    {
        if (Body == null)
            return;

        var items = new List<BattleTipItem>();
        // They are returned only after the last one is taken, or the pool could hand out the same
        // item again and again.
        while (items.Count < GameSettings.BattleTipPreResCount)
            items.Add(GOMonoPoolMgr.Instance.GetObject<BattleTipItem>(nameof(BattleTipItem)));
        items.ForEach(GOMonoPoolMgr.Instance.Dispose);
    }

    public override void Clear()
    {
        // CloseItem takes items out of these lists and the dictionary, so the loop needs a copy.
        foreach (var item in mShown.Values.SelectMany(items => items).ToArray())
            CloseItem(item);
        mShown.Clear();
        GOMonoPoolMgr.Instance.Clear(nameof(BattleTipItem));
        base.Clear();
    }

    /// <summary>Nothing until it is loaded. A fourth one takes the place of the first.</summary>
    public void Show(SceneObject hangingPoint, string content, TextType type, bool isRichText)
    {
        if (Body == null)
            return;

        if (!mShown.TryGetValue(hangingPoint, out var items))
            mShown[hangingPoint] = items = [];
        var isFull = items.Count == PerMonsterShowNum;
        if (!isFull)
            items.Add(GOMonoPoolMgr.Instance.GetObject<BattleTipItem>(nameof(BattleTipItem)));
        // The list is not reordered: while three stay, a fifth text goes to item 0 as the fourth
        // did. Otherwise ^1 is the item just added.
        items[isFull ? 0 : ^1].Show(hangingPoint, content, type, isRichText);
    }

    internal void CloseItem(BattleTipItem item)
    {
        // An empty list goes with its key, so that the dictionary doesn't hold on to objects
        // without tips.
        if (item.HangingPoint is { } point && mShown.TryGetValue(point, out var items) && items.Remove(item) && items.Count == 0)
            mShown.Remove(point);
        GOMonoPoolMgr.Instance.Dispose(item);
    }
}
