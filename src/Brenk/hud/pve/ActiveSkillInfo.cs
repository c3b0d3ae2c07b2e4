/*
 * Drives the picture above a tower from its first and second active skill. OnUpdateFrame reads
 * both in each frame and sets fills, icon, grey, effects, sound and light, while place, size and
 * visibility are left to OnRefresh. The tower is looked up by ID through Data, so both return
 * early when it is gone. Icon, grey, sound and light compare with the state kept in the fields and
 * act only on a change. Reset and Remove put the light out, so that a pooled item does not leave
 * it with its last tower.
 */
namespace Brenk;

/// <summary>Shows above a tower what it does best, and how near it is to doing it.</summary>
public sealed class ActiveSkillInfo : UIPoolableUpdateBase<ActiveSkillData>
{
    const int ReadySound = 1207;

    // The picture fills from below with the energy for the first trick, and once that is there, with the energy for the second.
    ImageEx? mIcon, mCd, mCd2, mCd2Effect;
    SceneObject? mCanCast, mReadyFx, mReadyFx2;
    int mShownSkill;
    bool mIsGray, mIsReady;
    AttributeTower? mLit;       // whoever has a light at his feet

    bool IsShown { get; set; } = true;

    protected override string MainAsset => $"Battle/Role/{Data.Owner?.SkillUIPrefab}.tmpl";

    public void SetActive(bool isShow)
    {
        IsShown = isShow;
        Refresh();
    }

    public void RefreshView() => Refresh();

    protected override void InitBody()
    {
        ViewMgr.Instance.AddTo3D(Owner);
        Owner.LocalRotation = Quaternion.Identity;
        // The prefab depends on the tower. A part that it lacks stays null, and the helpers below
        // pass over it.
        mIcon = Find("rect_Icon/rect_icon/icon")?.Get<ImageEx>();
        mCanCast = Find("rect_Icon/rect_icon/rect_Icon_animiation");
        mCd = Find("rect_cd/img_cd")?.Get<ImageEx>();
        mCd2 = Find("rect_cd/img_cd2")?.Get<ImageEx>();
        mCd2Effect = Find("rect_cd/img_cd2/img_cd2_effect")?.Get<ImageEx>();
        mReadyFx = Find("rect_effectReady");
        mReadyFx2 = Find("rect_secondFx");

        SceneObject? Find(string path) => _goMain!.Find(path);
    }

    // The next tower has another trick.
    protected override void Reset()
    {
        // Through Light rather than by clearing mLit, because the old tower still has to get its
        // destroy command.
        Light(null);
        (mShownSkill, mIsGray, mIsReady, IsShown) = (0, false, false, true);
        Fill(mCd, 0);
        Fill(mCd2, 0);
        Fill(mCd2Effect, 0);
    }

    /// <summary>It holds no pictures while it waits.</summary>
    public override void Remove()
    {
        base.Remove();
        Light(null);
        SetIconImage("");
    }

    protected override void OnRefresh()
    {
        if (_goMain is not { } body || Data.Owner is not { } owner)
            return;

        body.Position = owner.PosCurrent;
        body.Active = owner.IsFinishRender && IsShown;
        body.LocalScale = new Vector3(owner.SkillUIScale);
    }

    protected override void OnUpdateFrame()
    {
        if (Data.Owner is not { FirstActiveSkill: { } first } owner)
            return;

        var second = owner.SecondActiveSkill;
        var (isFirstReady, isSecondReady) = (first.IsVaildCD(), second?.IsVaildCD() == true);
        // Stays 0 until the first trick is ready, so the two fills follow one another.
        var shareOfSecond = isFirstReady && second != null ? ShareOfSecond(owner, first, second) : 0;
        Fill(mCd, first.PercentCD);
        Fill(mCd2, shareOfSecond);
        Fill(mCd2Effect, shareOfSecond);

        ShowIcon(isSecondReady ? second! : first);
        SetGray(!owner.IsActiveSkillValidNow());
        // Needs the mIsGray that SetGray has just brought up to date.
        Show(mCanCast, !mIsGray);
        Show(mReadyFx, isFirstReady && !isSecondReady);
        Show(mReadyFx2, isSecondReady);
        // Sounds only in the frame in which the trick becomes ready; mIsReady must therefore be
        // set after this test.
        if (isFirstReady && !mIsReady)
            AudioMgr.Instance.PlayAudio(ReadySound);
        mIsReady = isFirstReady;
        // The light goes out while the player aims with this tower, and returns if the trick is
        // still ready afterwards.
        Light(isFirstReady && !CastRangeMgr.Instance.IsAiming(owner) ? owner : null);
    }

    void Light(AttributeTower? tower)
    {
        if (tower == mLit)
            return;

        // The old tower's light is destroyed before the new one is created, so each create is
        // matched by one destroy.
        if (mLit != null)
            Facade.CtrlChannel.DispatchCSAndLua<AttributeEntity>(ConstCtrl.BattleActiveSkillDestroy, mLit);
        mLit = tower;
        if (mLit != null)
            Facade.CtrlChannel.DispatchCSAndLua<AttributeEntity>(ConstCtrl.BattleActiveSkillCreate, mLit);
    }

    /// <summary>Whether a finger is on its picture: that is as good as on the tower.</summary>
    internal bool IsOn(Vector2 screen)
    {
        if (mIcon is not { Owner: { ActiveInHierarchy: true, Rect: { } rect } } || !rect.FromScreen(screen, MainCamera.Instance.Camera, out var place))
            return false;

        var point = rect.Owner.PointToLocal(place);
        return rect.Area.Contains(new Vector2(point.X, point.Y));
    }

    /// <summary>
    /// With needs of 40 and 100, an energy of 70 gives 30 / 60 = 0.5. If the second trick needs no
    /// more than the first, the difference would be zero or negative, so its own PercentCD is
    /// taken.
    /// </summary>
    static float ShareOfSecond(AttributeTower owner, PVESkill first, PVESkill second) => first.NeedEnergy < second.NeedEnergy
        ? (float)(owner.CurEnergy - first.NeedEnergy) / (second.NeedEnergy - first.NeedEnergy)
        : second.PercentCD;

    void ShowIcon(PVESkill skill)
    {
        // Called in each frame, but the sprite is set only when the skill changes. Reset puts 0
        // here so that the next tower's icon is set afresh.
        if (skill.SkillConfigId == mShownSkill)
            return;

        mShownSkill = skill.SkillConfigId;
        SetIconImage($"{skill.Config?.icon}");
    }

    public void SetIconImage(string spriteName)
    {
        foreach (var image in new[] { mIcon, mCd })
        {
            // The action reads mIsGray when it runs, so a sprite that arrives late still gets the
            // grey of that moment.
            if (image != null)
                BrenkExt.SetSpriteWithAction(image, spriteName, () => ViewTool.SetGrayImage(image, mIsGray));
        }
    }

    void SetGray(bool isGray)
    {
        if (isGray == mIsGray)
            return;

        mIsGray = isGray;
        if (mIcon != null)
            ViewTool.SetGrayImage(mIcon, isGray);
        if (mCd != null)
            ViewTool.SetGrayImage(mCd, isGray);
    }

    static void Fill(ImageEx? image, float share)
    {
        if (image != null)
            image.FillAmount = share;
    }

    static void Show(SceneObject? part, bool isShown)
    {
        if (part != null)
            part.Active = isShown;
    }
}
