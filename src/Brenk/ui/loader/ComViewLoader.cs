/*
 * Collects the widgets of a view under its owner object and keeps them by kind and name hash for
 * the operations of the class. The order of calls matters: AddNames fills the wanted names,
 * LoadWidget searches the tree once for each kind that has some, and Keep stores each find and
 * writes its hash into the script's table. After that, GetComp, GetWidget and Need answer from
 * mDicWidgets without searching again. Script functions are gathered in mListAllFunc until Dispose
 * releases them and empties the tables, after which lookups find nothing.
 */
namespace Brenk;

/// <summary>
/// Binds the named widgets of one screen to its script, which moves them by kind and the hash of their name. Each file
/// holds one family of operations.
/// </summary>
[Lua]
public sealed partial class ComViewLoader
{
    static readonly eUIWidgetName[] Kinds = Enum.GetValues<eUIWidgetName>();

    /// <summary>
    /// The names to look for, by kind. The constructor makes a set for every kind, so code may
    /// index it without a check until Dispose clears it.
    /// </summary>
    readonly Dictionary<eUIWidgetName, HashSet<string>> mDicNameList = [];
    /// <summary>
    /// What was found: first by kind, then by the hash of the object's name.
    /// </summary>
    readonly Dictionary<eUIWidgetName, Dictionary<int, Component>> mDicWidgets = [];
    readonly List<LuaFunction> mListAllFunc = [];
    readonly ComLuaResLoader mResLoader = new();
    readonly SceneObject mOwner;
    /// <summary>
    /// Taken from the owner alone, not from its children, and null when it has none.
    /// </summary>
    readonly Animator? mAnimator;
    LuaTable? mTable;
    bool mIsDestroyed;

    public ComViewLoader(SceneObject owner)
    {
        mOwner = owner;
        mAnimator = owner.Get<Animator>();
        foreach (var kind in Kinds)
        {
            mDicNameList[kind] = [];
            mDicWidgets[kind] = [];
        }
    }

    /// <summary>The script's table gets the hash of each widget that is found: "btn_ok_hash".</summary>
    public ComViewLoader(SceneObject owner, LuaTable? table) : this(owner) => mTable = table;

    public UIRect OwnerRect => mOwner.Rect!;
    /// <summary>
    /// Kept once found; while there is none, each read looks again.
    /// </summary>
    public LayoutElement? OwnerLayout => field ??= mOwner.Get<LayoutElement>();

    public bool IsDestroyed() => mIsDestroyed;

    /// <summary>
    /// Has an effect only on a later LoadWidget. A name added twice counts once, and after Dispose
    /// the call throws because the sets are gone.
    /// </summary>
    public void AddNames(string name, eUIWidgetName kind) => mDicNameList[kind].Add(name);

    /// <summary>Scripts may hand over their table; the loader has had it from the beginning.</summary>
    public void LoadWidget(LuaTable? table)
    {
        // The argument is only released, never stored: the hashes go to the table given to the
        // constructor.
        table?.Dispose();
        LoadWidget();
    }

    /// <summary>Finds all widgets whose names were added.</summary>
    public void LoadWidget()
    {
        foreach (var kind in Kinds)
        {
            // Each kind costs at least one walk through the whole tree, so kinds without names are
            // skipped.
            if (mDicNameList[kind].Count > 0)
                Load(kind);
        }
    }

    void Load(eUIWidgetName kind)
    {
        switch (kind)
        {
            case eUIWidgetName.btn_: Bind<ButtonEx>(kind); break;
            // Both classes of text share one kind and one table. Should a Label and an InlineText
            // have the same name, the InlineText stays, because it is bound last.
            case eUIWidgetName.txt_: Bind<Label>(kind); Bind<InlineText>(kind); break;
            case eUIWidgetName.sld_: Bind<Slider>(kind); break;
            case eUIWidgetName.img_: Bind<Image>(kind); break;
            case eUIWidgetName.tog_: Bind<Toggle>(kind); break;
            case eUIWidgetName.inp_: Bind<InputField>(kind); break;
            case eUIWidgetName.drop_: Bind<Dropdown>(kind); break;
            case eUIWidgetName.btnLP_: Bind<LongPressButton>(kind); break;
            case eUIWidgetName.rect_: Bind<UIRect>(kind); break;
            // The grid's component needn't be on the template: BindAdded puts it there during
            // loading, as it does for page views.
            case eUIWidgetName.grid_: BindAdded<WrapContent>(kind); break;
            case eUIWidgetName.tog_group_: Bind<ToggleGroup>(kind); break;
            case eUIWidgetName.center_: Bind<WrapContentCenterChild>(kind); break;
            case eUIWidgetName.empty_: Bind<Empty4Raycast>(kind); break;
            case eUIWidgetName.loop_rect_: BindLoopRects(); break;
            case eUIWidgetName.pageView_: BindAdded<PageView>(kind); break;
            case eUIWidgetName.rimg_: Bind<RawImage>(kind); break;
            case eUIWidgetName.recycle_scv_: Bind<RecycleScroller>(kind); break;
        }
    }

    void Bind<T>(eUIWidgetName kind) where T : Component
    {
        // Hidden objects are searched too, so a widget that starts switched off can still be found
        // and shown later.
        foreach (var component in mOwner.GetAllInChildren<T>(inactive: true))
        {
            if (mDicNameList[kind].Contains(component.Name))
                Keep(kind, component);
        }
    }

    /// <summary>
    /// Goes through the UIRects, because the wanted component may not exist yet and a search for it
    /// would miss the object.
    /// </summary>
    void BindAdded<T>(eUIWidgetName kind) where T : Component, new()
    {
        foreach (var rect in mOwner.GetAllInChildren<UIRect>(inactive: true))
        {
            if (mDicNameList[kind].Contains(rect.Name))
                Keep(kind, UtilGameObject.AddComponetIfNone<T>(rect.Owner));
        }
    }

    void BindLoopRects()
    {
        foreach (var config in mOwner.GetAllInChildren<WrapPrefabSize>(inactive: true))
        {
            if (!mDicNameList[eUIWidgetName.loop_rect_].Contains(config.Name))
                continue;

            // The settings on the object decide which list is added. Verticle gives a
            // PlenkoVerticalScrollRect with vertical true and horizontal false; any other value
            // gives the horizontal one with the flags swapped.
            var isVertical = config.scrollType == eScrollType.Verticle;
            PlenkoScrollRect list = isVertical ? config.Owner.Add<PlenkoVerticalScrollRect>() : config.Owner.Add<PlenkoHorizontalScrollRect>();
            if (config.IsCenter)
                list.movementType = MovementType.Center;
            list.reverseDirection = config.IsReversDirection;
            list.horizontal = !isVertical;
            list.vertical = isVertical;
            Keep(eUIWidgetName.loop_rect_, list);
        }
    }

    /// <summary>
    /// Of two widgets with the same kind and name, the later one replaces the earlier. Without a
    /// script table the widget is still kept, and only the hash isn't published.
    /// </summary>
    void Keep(eUIWidgetName kind, Component component)
    {
        var hash = TextHash.Of(component.Name);
        mDicWidgets[kind][hash] = component;
        mTable?.Set(component.Name + "_hash", hash);
    }

    /// <summary>Null when there is no such widget.</summary>
    public Component? TryGetComp(eUIWidgetName kind, int name) => mDicWidgets.GetValueOrDefault(kind)?.GetValueOrDefault(name);

    /// <summary>
    /// Throws for a missing entry, but an entry may outlive its object: callers that must cope with
    /// a destroyed widget check the result with OrNull or IsAlive.
    /// </summary>
    public Component GetComp(eUIWidgetName kind, int name) => TryGetComp(kind, name) ?? throw new KeyNotFoundException(Missing(kind, name));

    /// <summary>
    /// The loader's own table, not a copy: changes to it change what later lookups find.
    /// </summary>
    public Dictionary<int, Component> GetComps(eUIWidgetName kind) => mDicWidgets[kind];
    /// <summary>
    /// Null when the object has no such component or it is no Behaviour, but a missing widget
    /// throws.
    /// </summary>
    public Behaviour? GetBehaviour(eUIWidgetName kind, int name, string type) => GetComp(kind, name).Owner.Get(type) as Behaviour;

    /// <summary>
    /// Null both for a missing widget and for one of another type, so the two cases can't be told
    /// apart here.
    /// </summary>
    internal T? GetWidget<T>(eUIWidgetName kind, int name) where T : class => TryGetComp(kind, name) as T;

    // A widget that a kind's own operations need; whoever asks for another one hears its number.
    T Need<T>(eUIWidgetName kind, int name) where T : class =>
        GetWidget<T>(kind, name) ?? throw new InvalidOperationException(Missing(kind, name));

    /// <summary>
    /// Names the kind by its number and the widget by its hash, which is what the caller passed in.
    /// The script's class name is left empty when there is no table.
    /// </summary>
    string Missing(eUIWidgetName kind, int name) =>
        $"找不到UI GameObject {(int)kind} name  {name}LuaModule {mTable?.Get<string>("__cname")}";

    // Scripts should name these widgets by their hashes; whoever still uses the names is told.
    int GetHash(string name)
    {
        Logger.LogError("loader 接口已经改用哈希 " + name + (mTable == null ? "" : " class " + mTable.Get<string>("__cname")));
        return TextHash.Of(name);
    }

    // The loader owns what scripts bind and lets it go with itself.
    void AddFunction(LuaFunction? function, string target = "")
    {
        // Null never enters the list, so Dispose can release every entry without a check.
        if (function != null)
            mListAllFunc.Add(function);
        else
            Logger.LogError($"lua function is null, Owner: {mOwner.Name}" + (target == "" ? "" : $", Target: {target}"));
    }

    public void Dispose()
    {
        if (mIsDestroyed)
            return;

        // Set before the cleanup, so that a call of Dispose from within it returns at once and
        // IsDestroyed already answers true.
        mIsDestroyed = true;
        // The buttons lose their listeners before the functions are released, so that a later
        // press can't reach a function that is gone.
        foreach (var kind in new[] { eUIWidgetName.btn_, eUIWidgetName.btnLP_ })
        {
            // The object may have been destroyed before the loader, so each button is checked
            // before it is touched.
            foreach (var button in mDicWidgets[kind].Values)
                (button.OrNull() as ButtonEx)?.RemoveAllListeners();
        }

        // Releases the functions from the last one bound to the first.
        for (var i = mListAllFunc.Count - 1; i >= 0; i--)
            mListAllFunc[i].Dispose();
        mListAllFunc.Clear();
        mResLoader.Clear();
        mResLoader.Destroy();
        ReleaseTextures();
        mLuaFuncBg?.Dispose();
        ReturnPoolObjects();
        // From here on, error messages carry no class name, and the table itself is let go without
        // being disposed.
        mTable = null;
        mDicNameList.Clear();
        mDicWidgets.Clear();
    }
}
