namespace Brenk;

/// <summary>Hands out the bars of those who gather strength for a skill.</summary>
public static class ChantMgr
{
    const int Order = 1000;
    static SceneObject? mRoot;

    public static SceneObject Root => mRoot.OrNull() ?? (mRoot = HudRoot.Make("ChantMgr", ConstLayer.Attacker, Order));

    public static ChantBars GetChantBar()
    {
        var bar = GOMonoPoolMgr.Instance.GetObject<ChantBars>(nameof(ChantBars));
        UtilGameObject.AddViewToParent(Root, bar.Owner, false);
        return bar;
    }

    public static void Dispose(ChantBars bar) => GOMonoPoolMgr.Instance.Dispose(bar);
}
