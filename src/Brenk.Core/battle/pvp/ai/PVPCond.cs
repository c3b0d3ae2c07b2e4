namespace Brenk;

/// <summary>Joins conditions. Those after the deciding one are not asked, and some of them rest on that.</summary>
public static class PVPCond
{
    public static PVPCondition And(params PVPCondition[] conditions) => (entity, datas) =>
    {
        foreach (var condition in conditions)
        {
            if (!condition(entity, datas))
                return false;
        }

        return true;
    };

    public static PVPCondition Or(params PVPCondition[] conditions) => (entity, datas) =>
    {
        foreach (var condition in conditions)
        {
            if (condition(entity, datas))
                return true;
        }

        return false;
    };

    public static PVPCondition Not(PVPCondition condition) => (entity, datas) => !condition(entity, datas);
}
