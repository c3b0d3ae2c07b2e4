namespace Brenk;

/// <summary>Short words over a place, at most three at a time.</summary>
public sealed class BattleTipMgr : QSingleton<BattleTipMgr>
{
    const int PerMonsterShowNum = 3;
    const string Template = "Battle/UI/BattleTipText.tmpl";

    readonly Dictionary<SceneObject, List<BattleTipItem>> mShown = [];
    SceneObject? mRoot;
    Resource? mRes;

    public enum TextType
    {
        Normal,
        Crit,
    }

    internal SceneObject Root => mRoot.OrNull() ?? (mRoot = HudRoot.Make("battleTinpMgr", ConstLayer.Default, 2000));
    internal SceneObject Body => mRes!.Prefab!;

    public void Init()
    {
        if (mRes != null)
            return;

        GameMgr.Loader.LoadAsyncAsset(Template, (res, _) =>
        {
            if (mRes != null || res.Prefab == null)
                return;

            mRes = res;
            res.Retain();
        });
    }

    public void Clear()
    {
        foreach (var item in mShown.Values.SelectMany(items => items).ToArray())
            CloseItem(item);
        mShown.Clear();
        GOMonoPoolMgr.Instance.Clear(nameof(BattleTipItem));
        mRes?.Release();
        mRes = null;
    }

    /// <summary>Nothing until it is loaded. A fourth one takes the place of the first.</summary>
    public void Show(SceneObject hangingPoint, string content, TextType type)
    {
        if (mRes == null)
            return;

        if (!mShown.TryGetValue(hangingPoint, out var items))
            mShown[hangingPoint] = items = [];
        var isFull = items.Count == PerMonsterShowNum;
        if (!isFull)
            items.Add(GOMonoPoolMgr.Instance.GetObject<BattleTipItem>(nameof(BattleTipItem)));
        items[isFull ? 0 : ^1].Show(hangingPoint, content, type);
    }

    internal void CloseItem(BattleTipItem item)
    {
        if (item.HangingPoint is { } point && mShown.TryGetValue(point, out var items) && items.Remove(item) && items.Count == 0)
            mShown.Remove(point);
        GOMonoPoolMgr.Instance.Dispose(item);
    }
}
