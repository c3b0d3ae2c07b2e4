namespace Brenk;

// Numbers and words over the field.
public sealed partial class PveStage
{
    /// <summary>The last line of each, with the bubble that shows it or has done so.</summary>
    readonly Dictionary<int, (BattleBubble Bubble, BattleBubbleData Line)> mBubbles = [];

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
        // The bubble of a line that has ended may serve somebody else by now.
        var isSpeaking = mBubbles.TryGetValue(entityId, out var last) && last.Bubble.IsAlive() && last.Bubble.Data == last.Line;
        if (bubble == null)
        {
            if (isSpeaking)
                last.Bubble.Dispose();
            mBubbles.Remove(entityId);
        }
        else if (bubble.Target == null)
        {
            Say(bubble);        // over a place; there may be several
        }
        else if (!isSpeaking)
        {
            mBubbles[entityId] = (Say(bubble), bubble);
        }
    }

    static BattleBubble Say(BattleBubbleData line) => string.IsNullOrEmpty(line.otherPath)
        ? UIPoolableFactory.Get<BattleBubble, BattleBubbleData>(line)
        : UIPoolableFactory.Get<BattleBubble2, BattleBubbleData>(line);
}
