namespace Brenk;

public readonly record struct MissTextData(Vector3 ShowPos) : UIPoolableData;

/// <summary>A word on its way up; which one is its template's business.</summary>
public class MissText : UIPoolableBase<MissTextData>
{
    const float Seconds = 2.5f;
    Label? mText;

    protected override string MainAsset => "Battle/UI/MissText.tmpl";
    protected override List<string>? OtherAssets => null;
    protected override bool IsUI => true;

    protected override void InitBody()
    {
        mText = UtilGameObject.FindChild<Label>(_goMain, "top/turn/text");
        DamageTextMgr.Instance.TakeIn(Owner);
    }

    protected override void Reset() => AddTime(Seconds, _ => Dispose());

    protected override void OnRefresh()
    {
        if (mText == null)
            return;

        HudRoot.FaceCamera(mText.Owner);
        Owner.Position = Data.ShowPos;
    }
}

/// <summary>Says that a hit did nothing to somebody.</summary>
public sealed class InvinsibleText : MissText
{
    protected override string MainAsset => "Battle/UI/InvinsibleText.tmpl";
}
