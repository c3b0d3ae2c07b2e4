namespace Brenk;

// The screens that scripts build, open and close.
public sealed partial class ViewMgr
{
    readonly Dictionary<GameMediator, List<LuaPanel>> mModulePanels = [];
    readonly Dictionary<CANVAS_TAG, List<GameMediator>> mOpenMediator = [];

    /// <summary>Builds a screen, still hidden. Its template must be loaded.</summary>
    public LuaPanel AddLuaView(string path, LuaTable table, GameMediator mediator)
    {
        var template = GameMgr.Loader.Load(path)?.Prefab ?? throw new FileNotFoundException($"The screen {path} is not loaded.");

        var o = new SceneObject(mediator.GetModuleName());
        LuaComponent.AddTable(o, table);
        o.Add<UIRect>();
        o.Active = false;
        var panel = o.Add<LuaPanel>();
        panel.isRelease = mediator.Config.IsRelease;
        panel.InitLuaModule();
        AddTo(mediator.Hierarichy, o);

        if (!mModulePanels.TryGetValue(mediator, out var panels))
            mModulePanels[mediator] = panels = [];
        panels.Add(panel);

        var root = new SceneObject(mediator.GetModuleName());
        root.Add<UIRect>();
        AddTo(mediator.Hierarichy, root);
        panel.mCanvas = AddUICanvas(root, mediator.Hierarichy);
        panel.SetCanvasEnable(false, false);
        panel.ViewGO = UtilGameObject.Clone(template, template.Name, root);
        panel.ViewRootGO = root;
        mediator.Panel = panel;
        return panel;
    }

    public void Open(LuaPanel panel, GameMediator mediator) => throw new NotImplementedException();
    public void Close(LuaPanel? panel, GameMediator? mediator) => throw new NotImplementedException();

    /// <summary>Throws all panels of a screen away.</summary>
    public void Clear(GameMediator mediator) => throw new NotImplementedException();

    /// <summary>All that are open there, windows included.</summary>
    public int GetOpenViewCount(CANVAS_TAG tag) => mOpenMediator.GetValueOrDefault(tag)?.Count ?? 0;

    /// <summary>Whether one of the open screens is still loading.</summary>
    public bool IsMediatorLoading() => mOpenMediator.Values.Any(open => open.Exists(mediator => mediator.State == eModuleState.Loading));
}
