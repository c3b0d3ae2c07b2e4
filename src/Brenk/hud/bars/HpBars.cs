/*
 * Follows a hanging point and draws a unit's health with a template that is loaded in the
 * background. Set gives the bar to a new owner: it resets the texts, picks look and pool key, and
 * either loads another body or refreshes the one it has. Name, defence and value are stored as
 * well as drawn, since the body may arrive later; Refresh then draws them. Later changes come
 * through CurBlood, which redraws and shows the bar. Subclasses replace UpdateBars and GetHpPath,
 * and Remove prepares the bar for its pool.
 */
namespace Brenk;

/// <summary>
/// The health of a unit, over its head. Strong ones have several layers, each as much as the maximum. It shows itself when
/// something changes.
/// </summary>
public class HpBars : SBehaviourForUpdate, IPoolableObject
{
    SceneObject? mBody;
    Resource? mRes;
    string mPath = "";
    string mPool = "";

    HpLook mLook = HpLook.Of(eHpType.Normal);
    eHpType mHpType;
    long mCurBlood = 1;
    /// <summary>
    /// Layer count last drawn; 0 matches no result of Layers, so Refresh uses it to force the
    /// sprites to be set again.
    /// </summary>
    int mShownLayers;
    SceneObject? mHangingPoint;
    bool mTempForceNoHide;
    string mName = "";
    string mDefence = "";
    string? mValue;
    bool mIsOnFx;

    protected Slider? Slider { get; private set; }
    protected Image? Fill { get; private set; }
    protected Image? Under { get; private set; }
    protected Label? LayerCount { get; private set; }
    protected SceneObject? Infinite { get; private set; }
    HpBgAnim? mBgAnim;

    public long MaxBlood { get; private set; } = 1;
    public bool IsForceNoHide { get; set; }

    public long CurBlood
    {
        get => mCurBlood;
        set
        {
            if (value == mCurBlood)
                return;

            mCurBlood = value;
            UpdateBars();
            ShowValue();
            SetVisible(true);
        }
    }

    protected virtual string GetHpPath() => mLook.Path;

    /// <summary>Belongs to somebody else from now on.</summary>
    public void Set(SceneObject hangingPoint, long maxBlood, long curBlood, eHpType hpType, eBattleSide side = eBattleSide.Attack)
    {
        if (maxBlood == 0)
            Logger.LogError("血量为0, 修改配置");
        (mHangingPoint, MaxBlood, mCurBlood, mHpType) = (hangingPoint, Math.Max(1, maxBlood), curBlood, hpType);
        (mName, mDefence, mValue) = ("", "", null);
        mLook = HpLook.Of(hpType, side);
        // Has to equal the key that HpMgr asks the pool for: plain bars are kept apart by type,
        // subclasses by class name.
        mPool = GetType() == typeof(HpBars) ? $"HpBars{hpType}" : GetType().FullName!;
        Follow();
        if (mPath != GetHpPath())
        {
            // Has to come before Load, whose callback gives up while mBody is set.
            DropBody();
            Load(GetHpPath());
        }
        else if (mBody != null)
        {
            Refresh();
            // Otherwise the trail would shrink from the previous owner's health.
            mBgAnim?.Begin();
        }

        SetVisible(true);
    }

    void Load(string path)
    {
        mPath = path;
        GameMgr.Loader.LoadAsyncAsset(path, (res, _) =>
        {
            // The bar may have been destroyed, or given another path, while the load ran; a late
            // result must not add a second body.
            if (!this.IsAlive() || mPath != path || mBody != null || res.Prefab is not { } template)
                return;

            mRes = res;
            res.Retain();
            InitGo(mBody = template.Clone(Owner));
            Refresh();
            mBgAnim?.Begin();
        });
    }

    void InitGo(SceneObject go)
    {
        Slider = go.Get<Slider>();
        Fill = UtilGameObject.GetChild<Image>(go, "Fill Area/Fill");
        Under = UtilGameObject.GetChild<Image>(go, "Fill_bg");
        LayerCount = UtilGameObject.GetChild<Label>(go, "txt_HpCount");
        Infinite = go.Find("txt_infinite");
        mBgAnim = go.Get<HpBgAnim>();
        go.SetLayers(Owner.Layer);
    }

    void Refresh()
    {
        mShownLayers = 0;
        UpdateBars();
        SetName(mName);
        ShowDefence();
        ShowValue();
    }

    /// <summary>How many layers are left, at least one.</summary>
    int Layers => (int)Math.Clamp((mCurBlood + MaxBlood - 1) / MaxBlood, 1, mLook.Layers.Length);

    protected virtual void UpdateBars()
    {
        if (Slider == null)
            return;

        var layers = Layers;
        // With a maximum of 100 and five layers, 250 gives layer 3 half full, 200 gives layer 2
        // full rather than empty, 0 gives layer 1 empty, and 620 is held at layer 5, full.
        var rest = mCurBlood % MaxBlood;
        Slider.Value = mCurBlood >= 1 && (rest == 0 || mCurBlood > MaxBlood * mLook.Layers.Length) ? 1 : (float)rest / MaxBlood;
        if (layers == mShownLayers)
            return;

        mShownLayers = layers;
        // Names run from the last layer to the first: with three left, index 2 is drawn on top and
        // index 1 beneath it.
        SetHpSprite(layers > 1 ? mLook.Layers[layers - 2] : "", mLook.Layers[layers - 1]);
        if (LayerCount != null)
            LayerCount.Text = $"x{layers}";
    }

    /// <summary>The layer that is being lost, and the one below it.</summary>
    protected void SetHpSprite(string under, string up)
    {
        SpriteMgr.SetSprite(Fill, up);
        if (Under == null)
            return;

        Under.Enabled = under != "";
        if (under != "")
            SpriteMgr.SetSprite(Under, under);
    }

    public void SetName(string entityName)
    {
        mName = entityName;
        if (UtilGameObject.GetChild<Label>(mBody, "txt_name") is { } label)
            label.Text = entityName;
    }

    public void SetDefenceImg(int physicalDefence, int magicDefence)
    {
        mDefence = HpLook.Defence(physicalDefence, magicDefence);
        ShowDefence();
    }

    void ShowDefence()
    {
        if (UtilGameObject.GetChild<Image>(mBody, "img_defence") is not { } image)
            return;

        image.Owner.Active = mDefence != "";
        if (mDefence != "")
            SpriteMgr.SetSprite(image, mDefence);
    }

    public void SetHpValue(string? text)
    {
        mValue = text;
        ShowValue();
    }

    void ShowValue()
    {
        if (UtilGameObject.GetChild<Label>(mBody, "value") is { } label)
            label.Text = mValue ?? (mHpType == eHpType.NPC ? $"{mCurBlood}/{MaxBlood}" : "");
    }

    // Whether it is seen.

    public void SetVisible(bool isVisible)
    {
        // Asking to show still obeys the game setting; asking to hide is ignored while the bar is
        // held in sight.
        if (isVisible)
            Owner.Active = GameSettings.IsShowBattleBlood != 0;
        else if (!mTempForceNoHide)
            Owner.Active = false;
    }

    /// <summary>Stays while a trick is aimed at its owner.</summary>
    public void SetTempForceNoHide(bool flag)
    {
        mTempForceNoHide = flag;
        // Once released, an unhurt Normal bar hides again, unless IsForceNoHide is set; a hurt one
        // stays.
        if (flag)
            SetVisible(true);
        else if (mHpType == eHpType.Normal && !IsForceNoHide && mCurBlood == MaxBlood)
            SetVisible(false);
    }

    /// <summary>Goes with its owner above the darkness, and back.</summary>
    public void SetHpLayer(int layer)
    {
        var isOnFx = layer == ConstLayer.FxLayer;
        // The bar changes roots just when it crosses into or out of the effect layer; all other
        // layers count as one.
        if (isOnFx == mIsOnFx)
            return;

        mIsOnFx = isOnFx;
        var root = isOnFx ? HpMgr.Instance.FxLayerRoot : HpMgr.Instance.Root;
        UtilGameObject.AddViewToParent(root, Owner, true);
        Owner.SetLayers(root.Layer);
    }

    protected override void OnFrame() => Follow();

    void Follow()
    {
        if (mHangingPoint.IsAlive())
            Owner.Position = mHangingPoint.Position;
    }

    // Its pool.

    public void InitPoolable(object? datas) => Owner.Add<UIRect>();
    public void ResetPoolable(object? datas) => Owner.Active = true;

    public virtual void Remove()
    {
        // Resets mIsOnFx along with the root, or the next owner's move to the effect layer would
        // be taken as already done.
        SetHpLayer(ConstLayer.Attacker);
        mTempForceNoHide = false;
        mHangingPoint = null;
        Owner.Active = false;
    }

    public void Delete() => UtilGameObject.DestroySelf(Owner);
    public string GetPoolType() => mPool;

    void DropBody()
    {
        // Clearing the parts along with the body makes UpdateBars return early until the next load
        // is in.
        mRes?.Release();
        mRes = null;
        mBody?.Destroy();
        (mBody, Slider, Fill, Under, LayerCount, Infinite, mBgAnim) = (null, null, null, null, null, null, null);
    }

    protected override void InitMono() { }

    protected override void DestroyMono()
    {
        mRes?.Release();
        mRes = null;
    }
}
