/*
 * Builds the screens of scripts and records which panels belong to a mediator and which mediators
 * are open on each layer. AddLuaView makes a hidden panel that Open can show. Open and Close
 * change the layer's list and then work out from it what the cameras draw, where full popups lie
 * and which full screen draws its canvas. Clear throws a mediator's panels away.
 */
namespace Brenk;

// The screens that scripts build, open and close.
public sealed partial class ViewMgr
{
    const int OpenSound = 614;

    readonly Dictionary<GameMediator, List<LuaPanel>> mModulePanels = [];
    readonly Dictionary<CANVAS_TAG, List<GameMediator>> mOpenMediator = [];

    /// <summary>Builds a screen, still hidden. Its template must be loaded.</summary>
    public LuaPanel AddLuaView(string path, LuaTable table, GameMediator mediator)
    {
        // Both checks come before any object is made, so a missing template or layer throws
        // without leaving half a screen behind.
        var template = GameMgr.Loader.Load(path)?.Prefab ?? throw new FileNotFoundException($"The screen {path} is not loaded.");
        if (!Contains(mediator.Hierarichy))
            throw new ArgumentException($"The screen {mediator.GetModuleName()} lies on a layer that does not exist: {mediator.Hierarichy}");

        var o = new SceneObject(mediator.GetModuleName());
        LuaComponent.AddTable(o, table);
        o.Add<UIRect>();
        o.Active = false;
        var panel = o.Add<LuaPanel>();
        panel.isRelease = mediator.Config.IsRelease;
        panel.InitLuaModule();
        AddTo(mediator.Hierarichy, o);

        // A mediator can gather several panels here, but its Panel is the one built last.
        if (!mModulePanels.TryGetValue(mediator, out var panels))
            mModulePanels[mediator] = panels = [];
        panels.Add(panel);

        // This second object carries the canvas and the cloned template, while the first carries
        // the script table and the panel.
        var root = new SceneObject(mediator.GetModuleName());
        root.Add<UIRect>().Fill();
        AddTo(mediator.Hierarichy, root);
        panel.mCanvas = AddUICanvas(root, mediator.Hierarichy);
        panel.SetCanvasEnable(false, false);
        panel.ViewGO = UtilGameObject.Clone(template, template.Name, root);
        panel.ViewRootGO = root;
        mediator.Panel = panel;
        return panel;
    }

    public void Open(LuaPanel panel, GameMediator mediator)
    {
        ArgumentNullException.ThrowIfNull(panel);
        // The order matters: SetUIShow counts the open list and PlacePopups asks IsShown, so the
        // entry and the showing come before them.
        AddOpenMediator(mediator);
        panel.SetVisible(true);
        SetUIShow();
        if (IsFullPopup(mediator))
            PlacePopups();
        if (mediator.Config.IsOpenWithAudio)
            AudioMgr.Instance.PlayAudio(OpenSound);
        if (!mediator.Config.IsWindow)
            CheckOpenMediator(mediator.Hierarichy);
    }

    public void Close(LuaPanel? panel, GameMediator? mediator)
    {
        // An exception while hiding is only logged, so the mediator still leaves the open list
        // below unless its panel is shown.
        try
        {
            panel.OrNull()?.SetVisible(false);
        }
        catch (Exception e)
        {
            Logger.LogError($"panel clsoe {e}");
        }

        // Its own script has opened it again.
        if (panel.OrNull()?.IsShown == true)
            return;

        if (mediator == null)
        {
            SetUIShow();
            return;
        }

        // Taken off before the rest is worked out, so that the next highest full screen can come
        // back.
        OpenOn(mediator.Hierarichy).Remove(mediator);
        SetUIShow();
        if (IsFullPopup(mediator))
            PlacePopups();
        if (!mediator.Config.IsWindow)
            CheckOpenMediator(mediator.Hierarichy);
    }

    /// <summary>Closes the screen of a module whose script has failed to do so.</summary>
    internal void Hide(GameMediator mediator)
    {
        if (OpenOn(mediator.Hierarichy).Contains(mediator))
            Close(mediator.Panel, mediator);
    }

    // Only the highest full one is here, whatever the scripts of others have opened and closed meanwhile.
    void PlacePopups()
    {
        var popups = OpenOn(CANVAS_TAG.ROOT_POPUP).FindAll(IsFullPopup);
        var highest = popups.MaxBy(CanvasOrder);
        foreach (var popup in popups)
            mModulePanels.GetValueOrDefault(popup)?.ForEach(panel => panel.Move(popup == highest && panel.IsShown));
    }

    /// <summary>Throws all panels of a screen away.</summary>
    public void Clear(GameMediator mediator)
    {
        // Removing the entry first makes a second call do nothing.
        if (!mModulePanels.Remove(mediator, out var panels))
            return;

        foreach (var panel in panels.Where(panel => panel.IsAlive()))
        {
            panel.ViewRootGO.GetAllInChildren<WrapContent>(inactive: true).ForEach(grid => grid.UnLoad());
            panel.ViewRootGO.GetAllInChildren<ReloadChildCompoent>(inactive: true).ForEach(filler => filler.UnLoad());
            panel.Leave();
        }
    }

    public void AddOpenMediator(GameMediator mediator)
    {
        var open = OpenOn(mediator.Hierarichy);
        if (!open.Contains(mediator))
            open.Add(mediator);
    }

    /// <summary>Of the full screens on a layer only the highest draws its canvas. False: there is none.</summary>
    public bool CheckOpenMediator(CANVAS_TAG tag)
    {
        var isCovered = false;
        // Three full screens built in turn on a fresh layer get orders 2, 4 and 6 above its base:
        // the one at 6 draws and the other two do not. Screens without a living panel are left
        // out, so they cover nothing.
        foreach (var mediator in OpenOn(tag).Where(open => !open.Config.IsWindow && open.Panel.IsAlive()).OrderByDescending(CanvasOrder))
        {
            mediator.SetCanvasEnable(!isCovered);
            isCovered = true;
        }

        return isCovered;
    }

    /// <summary>All that are open there, windows included.</summary>
    public int GetOpenViewCount(CANVAS_TAG tag) => OpenOn(tag).Count;

    public int GetOpenMediatorCount(CANVAS_TAG tag) => OpenOn(tag).Count(open => !open.Config.IsWindow);

    /// <summary>Whether one of the open screens is still loading.</summary>
    public bool IsMediatorLoading() => mOpenMediator.Values.Any(open => open.Exists(mediator => mediator.State == eModuleState.Loading));

    List<GameMediator> OpenOn(CANVAS_TAG tag)
    {
        // The list is stored on first use, so what callers add or remove changes the record
        // itself.
        if (!mOpenMediator.TryGetValue(tag, out var open))
            mOpenMediator[tag] = open = [];
        return open;
    }

    static bool IsFullPopup(GameMediator mediator) => mediator.Hierarichy == CANVAS_TAG.ROOT_POPUP && !mediator.Config.IsWindow;

    /// <summary>
    /// A screen without a living panel and canvas counts as lowest, so one that has them comes
    /// before it.
    /// </summary>
    static int CanvasOrder(GameMediator mediator) => mediator.Panel.OrNull()?.mCanvas.OrNull()?.SortingOrder ?? int.MinValue;
}
