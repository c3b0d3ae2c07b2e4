/*
 * Shows a pooled label at a hanging point until its time is up. InitPoolable builds the label from
 * BattleTipMgr's Body, so that must be loaded first. Show fills it and starts a timer, which ends
 * in BattleTipMgr.CloseItem; that finds the item's list by HangingPoint.
 */
namespace Brenk;

/// <summary>One of the words over a place.</summary>
public sealed class BattleTipItem : SBehaviour, IPoolableObject
{
    const float Seconds = 2;
    static readonly Vector3 From = new(0, 20, 0);

    Label? mText;

    internal SceneObject? HangingPoint { get; private set; }

    internal void Show(SceneObject hangingPoint, string content, BattleTipMgr.TextType type, bool isRichText)
    {
        HangingPoint = hangingPoint;
        Owner.Active = true;
        Owner.Position = hangingPoint.Position;
        if (mText != null)
        {
            (mText.Text, mText.RichText) = (content, isRichText);
            mText.Owner.LocalPosition = From;
            mText.Color = type == BattleTipMgr.TextType.Crit ? Color.FromBytes(255, 0, 0, 255) : Color.White;
        }

        // An item may be shown again while its words still stand. The earlier call would then
        // close the new words too soon.
        CancelCalls();
        // Haste shortens the stay: at 2 the words last 1 second.
        CallLater(Close, Seconds / BattleModel.Instance.Haste);
    }

    void Close() => BattleTipMgr.Instance.CloseItem(this);

    public void InitPoolable(object? datas)
    {
        Owner.Add<UIRect>();
        Owner.SetParent(BattleTipMgr.Instance.Root, keepWorld: false);
        mText = BattleTipMgr.Instance.Body!.Clone(Owner).GetInChildren<Label>(inactive: true);
    }

    public void ResetPoolable(object? datas) => Owner.Active = true;

    public void Remove()
    {
        CancelCalls();
        Owner.Active = false;
    }

    public void Delete() => UtilGameObject.DestroySelf(Owner);
    public string GetPoolType() => nameof(BattleTipItem);
    protected override void InitMono() { }
    protected override void DestroyMono() { }
}
