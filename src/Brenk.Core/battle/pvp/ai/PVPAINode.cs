namespace Brenk;

/// <summary>One thing that somebody can be doing.</summary>
public sealed class PVPAINode(eConstAI key, PVPCondition? condition, params PVPAction[] actions)
{
    public int Key => (int)key;
    public bool Check(PVPEntity entity, PVPDatas datas) => condition == null || condition(entity, datas);

    /// <summary>All of it is done, whatever the first answers.</summary>
    public bool Run(PVPEntity entity, PVPDatas datas)
    {
        var isBusy = false;
        foreach (var action in actions)
            isBusy |= action(entity, datas);
        return isBusy;
    }
}
