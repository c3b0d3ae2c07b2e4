namespace Brenk;

public readonly record struct SkillCastInfoData(string skillName, string heroIcon, EntityRef<PVPEntityRole> Owner, bool IsTrick = false) : UIPoolableData;

/// <summary>Says over a general for a moment which skill he casts. Tricks, for which all others stand still, are said large on his side of the screen.</summary>
public class SkillCastInfoAtk : UIPoolableBase<SkillCastInfoData>
{
    const float Seconds = 1;
    const float Height = 6;

    /// <summary>How near to the upper edge of the screen it may come: the clock and the buttons are there.</summary>
    const float Highest = 124;

    const float TrickSize = 2.1f;

    /// <summary>Of a trick's slip beside the screen: how far it is from its place, and how much it leans.</summary>
    const float Outside = 380, Tilt = 10;

    /// <summary>From the side and the lower edge, above the heads.</summary>
    static readonly Vector2 TrickPlace = new(190, 150);

    /// <summary>How far a trick's slip is from its place, by its seconds: 0 there, 1 beside the screen. It comes in with a little swing.</summary>
    static readonly Curve Away = new(new CurveKey(0, 1, 0, -9), new CurveKey(0.14f, -0.06f), new CurveKey(0.22f, 0), new CurveKey(0.86f, 0), new CurveKey(1, 1, 12));

    /// <summary>The last one of each side. The next takes its place.</summary>
    static readonly Dictionary<int, SkillCastInfoAtk> Tricks = [];

    float mAge;
    Label? mText;
    int mLetters;
    Image? mImgHeadIcon;
    CanvasGroup? mCanvasGroup;

    protected override string MainAsset => "UI/PVP/SkillCastInfoAtk.tmpl";

    protected override void InitBody()
    {
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_ABOVE_MAIN, Owner);
        _goMain!.SetLayers(Owner.Layer);
        mText = UtilGameObject.GetChild<Label>(_goMain, "pivot/txt_Name");
        mLetters = mText?.Size ?? 0;
        mImgHeadIcon = UtilGameObject.GetChild<Image>(_goMain, "pivot/mask/img_HeadIcon");
        mCanvasGroup = _goMain.Get<CanvasGroup>();
        Slips.Add(_goMain.Find("pivot")?.Rect);
    }

    protected override void Reset() => AddTime(Seconds, _ => Dispose());

    /// <summary>The side of the screen on which its generals begin.</summary>
    protected virtual int Side => -1;

    protected override void OnRefresh()
    {
        mText?.Text = Data.skillName;
        SpriteMgr.SetSprite(mImgHeadIcon, Data.heroIcon);
        SetSize(Data.IsTrick ? TrickSize : 1);
        mAge = 0;
        if (Data.IsTrick)
            TakePlace();
        RefreshPos();
    }

    void TakePlace()
    {
        if (Tricks.GetValueOrDefault(Side) is { IsGivenBack: false, Data.IsTrick: true } last && last != this && last.IsAlive())
            last.Dispose();
        Tricks[Side] = this;
    }

    /// <summary>The fight is over, perhaps in the middle of a trick.</summary>
    public static void HideTricks()
    {
        UIPoolableFactory.Clear(nameof(SkillCastInfoAtk));
        UIPoolableFactory.Clear(nameof(SkillCastInfoDef));
    }

    // The letters are written as large as they are seen: enlarged with the rest they would blur.
    void SetSize(float size)
    {
        Owner.LocalScale = new Vector3(size, size, 1);
        mText?.Owner.LocalScale = new Vector3(1 / size, 1 / size, 1);
        mText?.Size = (int)(mLetters * size);
    }

    protected override void LateUpdate(float seconds)
    {
        mAge += seconds;
        if (IsCreated)
            RefreshPos();
    }

    void RefreshPos()
    {
        // It must not lie over the slip of a pause, nor over whoever shows off a skill.
        var isHidden = PVPController.Instance.DatasInstance.IsPauseNow || !Data.IsTrick && PVPHalfPauseMgr.IsAnyHalfPausingNow();
        mCanvasGroup?.Alpha = isHidden ? 0 : 1;
        var away = Data.IsTrick ? Away.At(mAge) : 0;
        Owner.LocalEuler = new Vector3(0, 0, Side * Tilt * away);
        if (Data.IsTrick)
        {
            var corner = ViewMgr.Instance.ScreenSize / 2 - TrickPlace;
            Owner.LocalPosition = new Vector3(Side * (corner.X + Outside * away), -corner.Y, 0);
            return;
        }

        if (Data.Owner.Value is { IsDeleteFun: false } owner)
        {
            Owner.Position = new Vector3(UICamera.Instance.FromScenePoint(owner.BaseData.Position + Vector3.UnitY * Height), 0);
            var place = Owner.LocalPosition;
            Owner.LocalPosition = place with { Y = MathF.Min(place.Y, ViewMgr.Instance.ScreenSize.Y / 2 - Highest) };
        }
    }
}

/// <summary>The same for the other side.</summary>
public sealed class SkillCastInfoDef : SkillCastInfoAtk
{
    protected override string MainAsset => "UI/PVP/SkillCastInfoDef.tmpl";
    protected override int Side => 1;
}
