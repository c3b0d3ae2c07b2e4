/// <summary>The lines that a unit may say, written by the scripts.</summary>
[Lua]
public sealed class BubbleData
{
    public List<BubbleUnit> BubbleUnits { get; } = [];

    public void AddBubbleData(BubbleUnit unit) => BubbleUnits.Add(unit);
}
