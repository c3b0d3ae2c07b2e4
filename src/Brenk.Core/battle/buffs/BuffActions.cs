/*
 * Rows of buffs name actions by id, and Run carries them out in the order of the list: they scale
 * or lengthen the buff itself, or clear buffs from the entity. BuffMgr runs them on a new buff
 * before it enters, so its work already uses the changed value. BuffBase runs the exit list only
 * after the buff has taken its numbers back.
 */
namespace Brenk;

/// <summary>What rows of buffs let happen besides, when the buff is made and when it ends.</summary>
static class BuffActions
{
    enum eActionType
    {
        AddValuePercent = 0,
        AddDuration = 1,
        RemoveBuff = 2,
        RemoveBuffConfigID = 3,
        DeleteCanRemoveBuff = 4,
    }

    public static void Run(List<int>? actions, BuffBase buff, AttributeBase entity, IBattleData datas)
    {
        if (actions == null || !datas.HasBuffActions)
            return;

        foreach (var id in actions)
        {
            if (ConfigMgr.GetConfig<ConfigCfgBuffAction>().GetItem(id) is { } row)
                Run(row, buff, entity, datas);
        }
    }

    static void Run(ConfigItemCfgBuffAction row, BuffBase buff, AttributeBase entity, IBattleData datas)
    {
        switch ((eActionType)row.actionType)
        {
            case eActionType.AddValuePercent:
                // The share is added to 1: 0.5 turns 200 into 300, and a second such action makes
                // it 450.
                buff.data *= row.data + 1;
                break;
            case eActionType.AddDuration:
                buff.Lengthen(UtilBattle.GetFrameByTime(row.data));
                break;
            case eActionType.RemoveBuff:
                foreach (var type in row.listRemove ?? [])
                    entity.GetBuff()?.ClearBuffByType(entity, type, datas);
                break;
            case eActionType.RemoveBuffConfigID:
                foreach (var id in row.listRemove ?? [])
                    entity.GetBuff()?.ClearBuffByConfigID(entity, id, datas);
                break;
            case eActionType.DeleteCanRemoveBuff:
                // The number is cut, not rounded: 2.9 counts as 2.
                entity.GetBuff()?.ClearNewest((int)row.data, entity, datas);
                break;
        }
    }
}
