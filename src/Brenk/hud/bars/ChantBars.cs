/*
 * Works out a slider's value from a begin frame and a length. That happens only on Set and when
 * the body has loaded, so the bar moves only as Set is called again.
 */
namespace Brenk;

/// <summary>Fills while a skill gathers strength, and empties while it is cast. It counts the frames of the battle.</summary>
public sealed class ChantBars : SBehaviour, IPoolableObject
{
    const int NotBegun = -1;
    static readonly Vector3 AboveHealth = new(0, 62, 0);

    Slider? mSlider;
    int mBegin = NotBegun;
    int mLength = 1;
    bool mIsFilling;

    /// <summary>Gathering counts from its first frame on; a cast says when it began.</summary>
    public void Set(Vector3 place, int begin, int length, bool isGathering)
    {
        // While gathering goes on, later begins are ignored: Set with 100, then 101, still counts
        // from 100.
        if (!isGathering || !mIsFilling || mBegin == NotBegun)
            mBegin = begin;
        // Refresh divides by this, so it must not be zero.
        mLength = Math.Max(1, length);
        mIsFilling = isGathering;
        Owner.Position = place;
        Refresh();
    }

    public void SetActive(bool _Active)
    {
        // Otherwise a reused bar that was last filling would keep its old begin.
        if (!_Active)
            mBegin = NotBegun;
        Owner.Active = _Active;
    }

    void Refresh()
    {
        if (mSlider == null)
            return;

        // Begun at 100 with length 40, frame 110 gives 0.25 when filling, 0.75 when emptying.
        var done = (float)(BattleModel.Instance.Now - mBegin) / mLength;
        mSlider.Value = mIsFilling ? done : 1 - done;
    }

    public void InitPoolable(object? datas)
    {
        Owner.Add<UIRect>();
        ModelPoolMgr.Instance.LoadWithInitPos(ConstString.ChantBar, Vector3.Zero, ResourceRefType.UI, (body, _) =>
        {
            body.SetParent(Owner, keepWorld: false);
            UtilGameObject.Reset(body);
            body.LocalPosition = AboveHealth;
            body.SetLayers(Owner.Layer);
            mSlider = body.Get<Slider>();
            // Catches up with a Set that came before there was a slider.
            Refresh();
        }, () => !IsDestroyed);
    }

    public void ResetPoolable(object? datas) => Owner.Active = true;
    public void Remove() => SetActive(false);
    public void Delete() => UtilGameObject.DestroySelf(Owner);
    public string GetPoolType() => nameof(ChantBars);
    protected override void InitMono() { }
    protected override void DestroyMono() { }
}
