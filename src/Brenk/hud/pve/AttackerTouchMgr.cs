namespace Brenk;

/// <summary>Taps on the battle against guests: a tower shows how far it reaches, a guest is marked for the towers.</summary>
public sealed class AttackerTouchMgr : QSingleton<AttackerTouchMgr>
{
    const int TouchLayer = 10000;
    const int MarkSound = 1217;

    public void Init() => TouchMgr.Instance.AddEvent(TouchLayer, TouchEventType.Tap, OnTap);
    public void Clear() => TouchMgr.Instance.RemoveLayer(TouchLayer);

    /// <summary>Towers rest while the battle is paused, unless the guide wants them touched.</summary>
    public static bool IsCanTouchTower() => BattleProxy.Instance is { IsPause: false } or { IsGuideRunning: true };

    /// <summary>Every tap hides the range that was shown, also one on nothing.</summary>
    bool OnTap(Gesture gesture)
    {
        if (BattleProxy.Instance.IsGuaji())
            return false;

        BattleController.Instance.ShowRange(null);
        switch (gesture.Picked.OrNull()?.Get<EntityAttacker>())
        {
            case EntityNpc or EntitySimpleTower:
                return false;

            case EntityBox box:
                box.DoTouch();
                return true;

            case EntityPlayer guest:
                if (CheckTouchHit(gesture))
                    Mark(guest);
                return true;

            case EntityTower tower:
                Touch(tower);
                return true;

            default:
                return false;
        }
    }

    static void Mark(EntityPlayer guest)
    {
        guest.DoTouch();
        if (BattleProxy.Instance.Datas.FocusID == guest.ComAttribute.ID)
            AudioMgr.Instance.PlayAudio(MarkSound);
    }

    static void Touch(EntityTower tower)
    {
        if (IsCanTouchTower())
            tower.DoTouch();
    }

    /// <summary>A tower takes the tap from a guest who walks in front of it or behind. True: no tower did.</summary>
    static bool CheckTouchHit(Gesture gesture)
    {
        if (GetFirstHitTowerByScreenPos(gesture.Position) is not { } tower)
            return true;

        Touch(tower);
        return false;
    }

    /// <summary>Whether a finger is on a tower, or on a place where one could stand.</summary>
    public static bool CheckHitTowerSlot(Gesture gesture)
    {
        var ray = MainCamera.Instance.Camera.ToRay(gesture.Position);
        var places = BattleProxy.Instance.Datas.EmptyTowers;
        var isHit = GetFirstHitTower(ray) != null;
        for (var i = 0; !isHit && i < places.Count; i++)
            isHit = PveStage.Views.SafeGetEntityBy(places.GetIndex(i)) is EntityEmptyTower view && view.IsRayHitCollider(ray);
        return isHit;
    }

    public static EntityTower? GetFirstHitTowerByScreenPos(Vector2 screen) => GetFirstHitTower(MainCamera.Instance.Camera.ToRay(screen));

    /// <summary>The first one in the order of the battle, wherever it stands.</summary>
    public static EntityTower? GetFirstHitTower(Ray ray)
    {
        var towers = BattleProxy.Instance.Datas.Towers;
        for (var i = 0; i < towers.Count; i++)
        {
            if (PveStage.Views.SafeGetEntityBy(towers.GetIndex(i)) is EntityTower view && view.IsRayHitCollider(ray))
                return view;
        }

        return null;
    }
}
