/*
 * Registers a FacadeItem for each row of the module table, with a new LuaController and a
 * LuaMediator made from that row. It waits for nothing, so the task begins and ends in one frame.
 */
namespace Brenk;

/// <summary>Registers the modules that the table names, each with its scripts.</summary>
public sealed class TaskFacade : TaskBase
{
    protected override void OnStart()
    {
        if (GameSettings.IsNeedFPS)
            Starter.Instance.Owner.Add(new BrenkProfiler { IsShowResouce = true, MemoryTime = 240 });

        NativePanel.Instance?.SetText("进行模块加载...");
        foreach (var (name, row) in ConfigMgr.GetModuleConfig().GetCfgItems())
        {
            var mediator = new LuaMediator(name, row);

            Facade.RegisterFacade(new FacadeItem(new LuaController(), mediator) { Name = name, CloseOnLoadLevel = row.CloseOnLoad });
        }
    }

    protected override bool IsWait() => false;
}
