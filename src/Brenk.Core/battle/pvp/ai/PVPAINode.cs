namespace Brenk;

/// <summary>One thing that somebody can be doing.</summary>
public sealed class PVPAINode(eConstAI key, PVPCondition? condition, params PVPAction[] actions)
{
    public int Key => (int)key;
    public bool Check(PVPEntity entity, PVPDatas datas) => condition == null || condition(entity, datas);

    /// <summary>All of it is done, whatever the first answers. Only scripts that end the battle when they hear of it end this, too.</summary>
    public bool Run(PVPEntity entity, PVPDatas datas)
    {
        var (battle, isBusy) = (BattleModel.Instance.Battle, false);
        foreach (var action in actions)
        {
            isBusy |= action(entity, datas);
            if (BattleModel.Instance.Battle != battle)
                return true;
        }

        return isBusy;
    }
}
