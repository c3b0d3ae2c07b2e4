namespace Brenk;

// Numbers and words over the field.
public sealed partial class PveStage
{
    readonly Dictionary<int, BattleBubble> mBubbles = [];

    partial void ClearTexts()
    {
        mBubbles.Clear();
        DamageTextMgr.Instance.Clear();
        HpMgr.Clear();
    }

    public override void FrameDone() => DamageTextMgr.Instance.UpdateLogic();
    public override void DamageText(Vector3 at, int damage, eDamageTextType type, ISkillAdpator? skill) => DamageTextMgr.Instance.ShowDamage(at, damage, type);

    public override void Bubble(int entityId, BattleBubbleData? bubble)
    {
        var last = mBubbles.GetValueOrDefault(entityId);
        var isShown = last is { IsGivenBack: false } && last.IsAlive();
        if (bubble == null)
        {
            if (isShown)
                last!.Dispose();
            mBubbles.Remove(entityId);
        }
        else if (!isShown)
        {
            mBubbles[entityId] = string.IsNullOrEmpty(bubble.otherPath)
                ? UIPoolableFactory.Get<BattleBubble, BattleBubbleData>(bubble)
                : UIPoolableFactory.Get<BattleBubble2, BattleBubbleData>(bubble);
        }
    }
}
