namespace Brenk;

/// <summary>The ring over whoever the player has marked for the towers. There is only one, and it hangs on one view.</summary>
public sealed class FocusRing
{
    const string Mark = "800029";

    SceneObject? mRing;
    EntityPlayer? mMarked;
    bool mIsLoading;

    /// <summary>Somebody was marked, or nobody is any more.</summary>
    public void Refresh()
    {
        if (BattleProxy.Instance.Datas.GetFireEntity() is not { IsDead: false } marked || PveStage.Views.SafeGetEntityBy(marked) is not EntityPlayer view)
            TakeOff();
        else if (mRing.IsAlive())
            HangOn(view, mRing);
        else
            Load();
    }

    void Load()
    {
        if (mIsLoading)
            return;

        mIsLoading = true;
        ModelPoolMgr.Instance.Load(UtilBattle.GetBattleEffectPath(Mark), ResourceRefType.Effect, (ring, _) =>
        {
            mIsLoading = false;
            mRing = ring;
            Refresh();
        });
    }

    void HangOn(EntityPlayer view, SceneObject ring)
    {
        mMarked = view;
        ring.SetParent(view.Anchor, keepWorld: false);
        ring.LocalPosition = Vector3.Zero;
        ring.LocalScale = Vector3.One;
        ring.Rotation = MainCamera.Instance.TSCamera.Rotation;
        ring.Active = true;
    }

    /// <summary>Somebody can no longer carry it, if it is he who does.</summary>
    public void Leave(EntityPlayer view)
    {
        if (view == mMarked)
            TakeOff();
    }

    void TakeOff()
    {
        mMarked = null;
        if (mRing.IsAlive())
            SceneRoot.Instance.AddTo(RootTag.Entity, mRing).Active = false;
    }
}
