namespace Brenk;

/// <summary>What a kind of entity can do, the most urgent first. One list serves all of a kind.</summary>
public class PVPAI(params PVPAINode[] nodes)
{
    public const int Nothing = -1;

    public IReadOnlyList<PVPAINode> GetNodes() => nodes;

    /// <summary>What it does in this frame. What held but kept nobody busy has been done as well.</summary>
    public virtual int Run(PVPEntity entity, PVPDatas datas)
    {
        foreach (var node in nodes)
        {
            if (node.Check(entity, datas) && node.Run(entity, datas))
                return node.Key;
        }

        return Nothing;
    }
}
