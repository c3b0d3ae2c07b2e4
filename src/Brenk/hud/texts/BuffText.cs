namespace Brenk;

/// <summary>The name of a buff on its way up.</summary>
public sealed class BuffText : UIPoolableBase<BuffTextData>
{
    const float Seconds = 2.5f;
    Label? mText;

    protected override string MainAsset => "Battle/Pendant/BuffAttrText.tmpl";
    protected override List<string>? OtherAssets => null;
    protected override bool IsUI => true;

    protected override void InitBody()
    {
        mText = UtilGameObject.FindChild<Label>(_goMain, "daxiao/BuffAttrText_anim/Content");
        DamageTextMgr.Instance.TakeIn(Owner);
    }

    protected override void Reset() => AddTime(Seconds, _ => Dispose());

    protected override void OnRefresh()
    {
        if (mText == null)
            return;

        mText.Text = Data.content;
        HudRoot.FaceCamera(mText.Owner);
        Owner.Position = Data.ShowPos;
    }
}
