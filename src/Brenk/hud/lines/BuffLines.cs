namespace Brenk;

/// <summary>The lines of a battle's buffs between those who have them and those who gave them.</summary>
public sealed class BuffLines
{
    readonly Dictionary<BuffDrawLine, BuffRenderLine> mLines = [];

    /// <summary>Without a source, the line goes.</summary>
    public void Draw(BuffDrawLine buff, AttributeBase owner, AttributeBase? source)
    {
        // A line that has ended by itself may serve another buff by now.
        if (mLines.Remove(buff, out var old) && old.Data.Buff == buff)
            old.Dispose();
        if (source == null || buff.BuffConfig.effect is not (not 0 and var effect))
            return;

        var data = new BuffRenderLineData(buff, new(owner), new(source), effect);
        mLines[buff] = UIPoolableFactory.Get<BuffRenderLine, BuffRenderLineData>(data, $"{nameof(BuffRenderLine)}{effect}");
    }

    public void Clear() => mLines.Clear();
}
