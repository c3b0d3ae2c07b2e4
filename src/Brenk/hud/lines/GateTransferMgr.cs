/*
 * Listens for the show and hide commands of the gates and keeps one pooled clock for each guest.
 * Init registers the handlers and makes the root under which the clocks hang; Clear takes the
 * handlers off again. From then on a clock runs by itself: in each frame it looks its guest up by
 * ID, follows him and sets its slider.
 */
namespace Brenk;

/// <summary>Puts a clock over every guest who is on his way through a gate.</summary>
public sealed class GateTransferMgr : LogicController<GateTransferMgr>
{
    readonly Dictionary<AttributeEntity, GateTransferClockItem> mDic = [];
    SceneObject? mRoot;

    public override void Init()
    {
        // Takes off the handlers of an earlier Init, so that a second one does not register them
        // twice.
        Clear();
        RegisterCommand<AttributeEntity>(ConstCtrl.BattleGateClockShow, OnShow);
        RegisterCommand<AttributeEntity>(ConstCtrl.BattleGateClockHide, OnHide);
        // Clear leaves the root alone, so a living one is used again.
        if (mRoot.IsAlive())
            return;

        mRoot = new SceneObject(nameof(GateTransferMgr));
        mRoot.Add<UIRect>();
        ViewMgr.Instance.AddTo3D(mRoot);
    }

    public override void Clear()
    {
        UnRegisterCommand<AttributeEntity>(ConstCtrl.BattleGateClockShow, OnShow);
        UnRegisterCommand<AttributeEntity>(ConstCtrl.BattleGateClockHide, OnHide);
        mDic.Clear();
    }

    void OnShow(int key, AttributeEntity guest)
    {
        var data = new GateTransferClockData(guest.ID);
        // A second show for the same guest only renews the data of his clock.
        if (mDic.TryGetValue(guest, out var clock))
        {
            clock.Set(data);
            return;
        }

        mDic[guest] = clock = UIPoolableFactory.Get<GateTransferClockItem, GateTransferClockData>(data);
        clock.Owner.SetParent(mRoot, keepWorld: false);
    }

    void OnHide(int key, AttributeEntity guest)
    {
        if (mDic.Remove(guest, out var clock))
            clock.Dispose();
    }

    /// <summary>The guest's id.</summary>
    public readonly record struct GateTransferClockData(int Owner) : UIPoolableData;

    public sealed class GateTransferClockItem : UIPoolableUpdateBase<GateTransferClockData>
    {
        Slider mSld = null!;

        protected override string MainAsset => "Battle/Pendant/gate_clock.tmpl";

        protected override void InitBody() => mSld = UtilGameObject.FindChild<Slider>(_goMain, "sld_clock")!;
        /// <summary>
        /// Hidden until an update has found the new guest, or it would appear where the last one
        /// was.
        /// </summary>
        protected override void Reset() => _goMain!.Active = false;
        protected override void OnRefresh() { }

        protected override void OnUpdateFrame()
        {
            // Null if the ID is unknown or belongs to no AttributeEnemy; the pattern below then
            // hides the clock.
            var guest = BattleProxy.Instance.Datas.GetEntity(Data.Owner) as AttributeEnemy;
            _goMain!.Active = guest is { IsFinishRender: true, IsDead: false, IsDeleteFun: false };
            if (!_goMain.Active)
                return;

            _goMain.Position = guest!.GetPoint(eHangingPoint.Top);
            // Runs against GateCD: 0.25 puts the slider at 0.75.
            mSld.Value = 1 - guest.GateCD;
        }
    }
}
