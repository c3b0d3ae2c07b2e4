namespace Brenk;

/// <summary>Who says what in a battle: each one line at a time.</summary>
public sealed class Bubbles
{
    // The last line of each, with the bubble that shows it or has done so.
    readonly Dictionary<int, (BattleBubble Bubble, BattleBubbleData Line)> mLast = [];

    /// <summary>Without a line, the entity falls silent.</summary>
    public void Say(int entityId, BattleBubbleData? line)
    {
        // The bubble of a line that has ended may serve somebody else by now.
        var isSpeaking = mLast.TryGetValue(entityId, out var last) && last.Bubble.IsAlive() && last.Bubble.Data == last.Line;
        if (line == null)
        {
            if (isSpeaking)
                last.Bubble.Dispose();
            mLast.Remove(entityId);
        }
        else if (line.Target == null)
        {
            Show(line);         // over a place; there may be several
        }
        else if (!isSpeaking)
        {
            mLast[entityId] = (Show(line), line);
        }
    }

    public void Clear() => mLast.Clear();

    /// <summary>In the look that the line asks for.</summary>
    public static BattleBubble Show(BattleBubbleData line) => string.IsNullOrEmpty(line.otherPath)
        ? UIPoolableFactory.Get<BattleBubble, BattleBubbleData>(line)
        : UIPoolableFactory.Get<BattleBubble2, BattleBubbleData>(line);
}
