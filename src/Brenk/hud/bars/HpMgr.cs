/*
 * Takes health bars from pools and places them under Root, from where HpBars moves them to
 * FxLayerRoot and back. GetHpBarByType picks class and pool key by type, then hands the bar its
 * owner through Set; CloseHp gives it back. Bars for the contest come from another factory and
 * don't go through these pools. Clear empties the pools under the same keys.
 */
namespace Brenk;

/// <summary>Hands out the health bars over the field.</summary>
public sealed class HpMgr : QSingleton<HpMgr>
{
    const int Order = 1000;

    /// <summary>Above the darkness behind a trick.</summary>
    const int FxOrder = 4000;

    SceneObject? mRoot;
    SceneObject? mFxRoot;

    public SceneObject Root => mRoot.OrNull() ?? (mRoot = HudRoot.Make("hpMgr", ConstLayer.Attacker, Order));
    public SceneObject FxLayerRoot => mFxRoot.OrNull() ?? (mFxRoot = HudRoot.Make("hpMgrFx", ConstLayer.FxLayer, FxOrder));

    /// <summary>None while the battle plays by itself.</summary>
    public HpBars? GetHpBarByType(eHpBarType type, SceneObject hangingPoint, long maxBlood, long curBlood, eHpType hpType, bool isNotHide, eBattleSide side = eBattleSide.Attack)
    {
        // Callers have to expect null from here.
        if (BattleProxy.Instance.IsGuaji())
            return null;

        // The keys must match what HpBars.Set stores and what Clear empties, or bars would return
        // to a pool that nobody asks.
        var bar = type switch
        {
            eHpBarType.Normal => GOMonoPoolMgr.Instance.GetObject<HpBars>($"HpBars{hpType}"),
            eHpBarType.EndLess => GOMonoPoolMgr.Instance.GetObject<EndLessHpBar>(typeof(EndLessHpBar).FullName!),
            eHpBarType.Special => GOMonoPoolMgr.Instance.GetObject<SpecialHpBar>(typeof(SpecialHpBar).FullName!),
            _ => throw new ArgumentException("error hp type"),
        };
        UtilGameObject.AddViewToParent(Root, bar.Owner, false);
        // Special and endless bars, and those the caller marks, stay in sight at full health once
        // a selection ends.
        bar.IsForceNoHide = isNotHide || type != eHpBarType.Normal;
        bar.Set(hangingPoint, maxBlood, curBlood, hpType, side);
        return bar;
    }

    /// <summary>That of a general in the contest.</summary>
    public static PVPHPBarWithUIPool GetPVPHpBar(PVPEntity general)
    {
        var data = new PVPHPBarData(general.ID);
        return general.Side == eBattleSide.Attack
            ? UIPoolableFactory.Get<PVPAttackerHPBar, PVPHPBarData>(data)
            : UIPoolableFactory.Get<PVPDefenderHPBar, PVPHPBarData>(data);
    }

    /// <summary>Shows all bars, or none.</summary>
    public void SetRootState(bool isShown) => Root.Active = isShown;

    public static void CloseHp(HpBars bar) => GOMonoPoolMgr.Instance.Dispose(bar);

    /// <summary>Empties the pools of all kinds.</summary>
    public static void Clear()
    {
        // Plain bars have one pool for each eHpType, as the key carries the type.
        foreach (var type in Enum.GetValues<eHpType>())
            GOMonoPoolMgr.Instance.Clear($"HpBars{type}");
        GOMonoPoolMgr.Instance.Clear(typeof(EndLessHpBar).FullName!);
        GOMonoPoolMgr.Instance.Clear(typeof(SpecialHpBar).FullName!);
    }
}
