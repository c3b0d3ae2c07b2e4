namespace Brenk;

/// <summary>A number on its way up. How it moves and fades is its template's business.</summary>
public class DamageText : UIPoolableBase<DamageTextData>
{
    const float Seconds = 2.5f;
    Label? mText;

    /// <summary>How many are in the air.</summary>
    public static int TextCount { get; private set; }

    internal DamageTextLook Look => DamageTextLook.Of(Data.DamageType)!;
    protected override string MainAsset => Look.Path;
    protected override List<string>? OtherAssets => null;
    protected override bool IsUI => true;

    protected override void OnEnable() => TextCount++;
    protected override void OnDisable() => TextCount--;

    protected override void InitBody()
    {
        mText = UtilGameObject.FindChild<Label>(_goMain, "top/turn/text");
        InitParent();
    }

    protected virtual void InitParent() { }

    protected override void Reset() => AddTime(Seconds, _ => Dispose());

    protected override void OnRefresh()
    {
        if (mText == null)
            return;

        if (Look.HasNumber)
            mText.Text = $"{Look.Before}{Data.Damage}";
        RefreshPos();
        HudRoot.FaceCamera(mText.Owner);
    }

    protected virtual void RefreshPos()
    {
        DamageTextMgr.Instance.TakeIn(Owner, PVPHalfPauseMgr.IsMet(Data.Target, Data.SourceSkill));
        Owner.Position = Data.ShowPos;
    }
}

/// <summary>What a whole trick has done, in the middle of the screen.</summary>
public sealed class DamageTextTotal : DamageText
{
    protected override void InitParent() => ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_NOTIFY, Owner);
    protected override void RefreshPos() => Owner.LocalPosition = Vector3.Zero;
}
