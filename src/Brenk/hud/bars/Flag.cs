/*
 * Shows the target that the lives belong to, with a label above it that hangs under a root of its
 * own. Load fetches the model, the cracked material and the label together, and Find picks out the
 * parts; until then the setters just store their values, which the label shows once it exists.
 * Setting CurValue goes through React, which picks bursting, recovery, cracking or a plain hit.
 * Remove returns the flag to its unhurt state, as the pool may hand it out again.
 */
namespace Brenk;

/// <summary>What the guests are after. It flinches, cracks and bursts as lives are lost.</summary>
[Lua]
public sealed class Flag : SBehaviour, IPoolableObject
{
    const int CracksAt = 3;
    const float SecondsToVanish = 1;
    const float SecondsOfHit = 1.5f;

    int mType = -1;
    /// <summary>
    /// Null until a value is set; CurValue then reads as the maximum, and the first value set
    /// causes no reaction.
    /// </summary>
    int? mBlood;
    int mMaxValue = int.MaxValue;
    bool mIsHpVisible = true;
    readonly List<Resource> mRes = [];
    FlagHp? mHp;

    SceneObject? mWhole;
    SceneObject? mBroken;
    SceneObject? mHitEffect;
    Renderer? mShell;
    Material? mWholeLook;
    ClipPlayer? mClips;

    void Load(int type)
    {
        mType = type;
        GameMgr.Loader.LoadAsyncAssetsByList(
            [$"Battle/zhongdian/flag_0{type}.tmpl", $"Battle/shuijing/mat_flag-shuijing{type}_02.mat", "Battle/UI/FlagHp.tmpl"], (resources, _) =>
            {
                // Nothing is retained before this check, so an early return leaves nothing to
                // release.
                if (IsDestroyed || resources.Count < 3 || resources[0].Prefab is not { } model || resources[2].Prefab is not { } label)
                    return;

                foreach (var resource in resources)
                {
                    resource.Retain();
                    // Keeps the order of the request: Crack relies on the cracked material at
                    // index 1.
                    mRes.Add(resource);
                }

                Find(model.Clone(Owner));
                mHp = UtilGameObject.AddPrefabChildTo(FlagHp.Root, label, "flaghp").Add<FlagHp>();
                mHp.Show(CurValue, mMaxValue);
                ShowLabel();
            });
    }

    void Find(SceneObject model)
    {
        mWhole = model.Find("fbx_zhongdian");
        mBroken = model.Find("dian");
        mHitEffect = model.Find("911702");
        mShell = mWhole?.Find("shuijing")?.GetInChildren<Renderer>(inactive: true);
        mClips = model.GetInChildren<ClipPlayer>(inactive: true);
        Show(mHitEffect, false);
        Show(mBroken, false);
    }

    static void Show(SceneObject? what, bool isShown)
    {
        if (what.IsAlive())
            what.Active = isShown;
    }

    public int MaxValue
    {
        get => mMaxValue;
        set
        {
            if (mMaxValue == value)
                return;

            mMaxValue = value;
            mHp?.Show(CurValue, value);
            ShowLabel();
        }
    }

    public int CurValue
    {
        get => mBlood ?? mMaxValue;
        set
        {
            var before = mBlood;
            mBlood = value;
            if (before == value)
                return;

            mHp?.Show(value, mMaxValue);
            ShowLabel();
            if (mWhole != null && before is { } last)
                React(last, value);
        }
    }

    void React(int before, int now)
    {
        // With CracksAt at 3, 4 to 3 cracks, 3 to 2 is a plain hit, 1 to 0 bursts. 0 to 5 brings
        // back the whole model and its look, while 0 to 2 brings it back without healing the
        // shell.
        if (now <= 0)
        {
            Show(mBroken, true);
            Show(mWhole, false);
            CallLater(Vanish, SecondsToVanish);
        }
        else if (now > before)
        {
            // A recovery within the second before Vanish would otherwise still be hidden by it.
            CancelCalls(Vanish);
            Show(mBroken, false);
            Show(mWhole, true);
            SetVisible(true);
            if (now > CracksAt)
                Heal();
        }
        else if (now <= CracksAt && before > CracksAt)
        {
            Crack();
        }
        else
        {
            Hit();
        }
    }

    void Crack()
    {
        if (mShell == null || mRes.ElementAtOrDefault(1)?.Obj is not Material cracked)
            return;

        // Stored once, so that a second crack can't save the cracked material as the whole look.
        mWholeLook ??= mShell.SharedMaterial;
        mShell.SharedMaterial = cracked;
    }

    void Heal()
    {
        if (mShell.IsAlive() && mWholeLook != null)
            mShell.SharedMaterial = mWholeLook;
    }

    void Hit()
    {
        mClips?.Play("hurt");
        mClips?.CrossFadeQueued("stand", 0);
        // Off and on again, so the effect restarts when one hit follows another.
        Show(mHitEffect, false);
        Show(mHitEffect, true);
        // Drops the timer of the previous hit, which would cut this one short.
        CancelCalls(HideHit);
        CallLater(HideHit, SecondsOfHit);
    }

    void HideHit() => Show(mHitEffect, false);
    void Vanish() => SetVisible(false);

    public void SetVisible(bool b) => Owner.Active = b;

    public void SetHpVisible(bool b)
    {
        mIsHpVisible = b;
        ShowLabel();
    }

    // The label hangs elsewhere, but comes, goes and moves with it.
    protected override void OnEnable() => ShowLabel();
    protected override void OnDisable() => ShowLabel();
    protected override void LateUpdate(float seconds) => PlaceLabel();

    void ShowLabel()
    {
        if (!mHp.IsAlive())
            return;

        mHp.Owner.Active = mIsHpVisible && CurValue > 0 && Owner.ActiveInHierarchy;
        PlaceLabel();
    }

    internal void PlaceLabel()
    {
        if (mHp.IsAlive())
            mHp.Owner.Position = Owner.Position + new Vector3(0, BattleProxy.Instance.FlagHpOffset, 0);
    }

    public void InitPoolable(object? datas) => Load((int)datas!);
    public void ResetPoolable(object? datas) => SetVisible(true);

    public void Remove()
    {
        // Comes first, or a pending Vanish or HideHit could strike after the flag is in use again.
        CancelCalls();
        mBlood = null;
        mMaxValue = int.MaxValue;
        mIsHpVisible = true;
        Show(mWhole, true);
        Show(mBroken, false);
        Show(mHitEffect, false);
        Heal();
        SetVisible(false);
    }

    public void Delete() => UtilGameObject.DestroySelf(Owner);
    public string GetPoolType() => $"{mType}";
    protected override void InitMono() { }

    protected override void DestroyMono()
    {
        mRes.ForEach(resource => resource.Release());
        mRes.Clear();
        // The label isn't a child of Owner, so it has to be destroyed here.
        if (mHp.IsAlive())
            UtilGameObject.DestroySelf(mHp.Owner);
    }
}
