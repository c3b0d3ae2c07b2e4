namespace Brenk;

public readonly record struct SkillCastInfoData(string skillName, string heroIcon, EntityRef<PVPEntityRole> Owner) : UIPoolableData;

/// <summary>Says over a general for a moment which skill he casts.</summary>
public class SkillCastInfoAtk : UIPoolableBase<SkillCastInfoData>
{
    const float Seconds = 1;
    const float Height = 6;

    /// <summary>From the upper edge: the clock and the buttons are above.</summary>
    const float Highest = 124;

    Label? mText;
    Image? imgHeadIcon;
    CanvasGroup? _canvasGroup;

    protected override string MainAsset => "UI/PVP/SkillCastInfoAtk.tmpl";

    protected override void InitBody()
    {
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_ABOVE_MAIN, Owner);
        _goMain!.SetLayers(Owner.Layer);
        mText = UtilGameObject.GetChild<Label>(_goMain, "pivot/txt_Name");
        imgHeadIcon = UtilGameObject.GetChild<Image>(_goMain, "pivot/mask/img_HeadIcon");
        _canvasGroup = _goMain.Get<CanvasGroup>();
    }

    protected override void Reset() => AddTime(Seconds, _ => Dispose());

    protected override void OnRefresh()
    {
        mText?.Text = Data.skillName;
        SpriteMgr.SetSprite(imgHeadIcon, Data.heroIcon);
        RefreshPos();
    }

    protected override void LateUpdate(float seconds)
    {
        if (IsCreated)
            RefreshPos();
    }

    // It must not lie over whoever shows off a skill.
    void RefreshPos()
    {
        if (Data.Owner.Value is { IsDeleteFun: false } owner)
        {
            Owner.Position = new Vector3(UICamera.Instance.FromScenePoint(owner.BaseData.Position + Vector3.UnitY * Height), 0);
            var place = Owner.LocalPosition;
            Owner.LocalPosition = place with { Y = MathF.Min(place.Y, ViewMgr.Instance.ScreenSize.Y / 2 - Highest) };
        }

        _canvasGroup?.Alpha = PVPHalfPauseMgr.IsAnyHalfPausingNow() ? 0 : 1;
    }
}

/// <summary>The same for the other side.</summary>
public sealed class SkillCastInfoDef : SkillCastInfoAtk
{
    protected override string MainAsset => "UI/PVP/SkillCastInfoDef.tmpl";
}
