/*
 * Shows the text of a buff's change at a place over the field and gives itself back after its
 * seconds. InitBody finds the nested parts and remembers the template's letter size; each
 * OnRefresh picks a label, writes it, and then hangs, places and turns the tip.
 */
namespace Brenk;

/// <summary>A few coloured words: red for a loss, blue for a gain. Those of one side are mirrored, but not their letters.</summary>
public class BuffAttriTip : UIPoolableBase<BuffAttriData>
{
    const float Seconds = 2.5f;
    static readonly Vector3 Mirrored = new(-1, 1, 1);

    SceneObject? mSide1, mSide2;
    Label? mTextRed, mTextBlue, mTextGolden;
    int mSize;

    protected override string MainAsset => "Battle/Pendant/BuffAttrTip.tmpl";

    protected override void InitBody()
    {
        mSide1 = _goMain!.Find("Side1");
        mSide2 = mSide1?.Find("top/turn/Side2");
        mTextRed = mSide2?.Find("textHong")?.Get<Label>();
        mSize = mTextRed?.Size ?? 0;
        mTextBlue = mSide2?.Find("textLan")?.Get<Label>();
        mTextGolden = mSide2?.Find("textJin")?.Get<Label>();
    }

    protected override void Reset() => AddTime(Seconds, _ => Dispose());

    protected override void OnRefresh()
    {
        // Labels are found only through both sides, so once this is passed mSide1 and mSide2 exist
        // too.
        if (mTextRed == null || mTextBlue == null || mTextGolden == null)
            return;

        var tip = Data.TipData;
        // A debuff counts as a loss whatever its amount; an amount of 0 without that flag is shown
        // as a gain.
        var isLoss = tip.BuffData < 0 || tip.IsDebuff;
        mTextRed.Owner.Active = isLoss;
        mTextBlue.Owner.Active = !isLoss;
        mTextGolden.Owner.Active = false;
        if (!string.IsNullOrEmpty(tip.PVPTipText))
            TableWords.Write(isLoss ? mTextRed : mTextBlue, tip.PVPTipText, mSize);

        // Must come before the position is set, since a change of parent here doesn't keep the
        // place in the world.
        DamageTextMgr.Instance.TakeIn(Owner, PVPHalfPauseMgr.IsMet(tip.Attr, tip.SourceSkill));
        Owner.Position = Data.ShowPos;
        HudRoot.FaceCamera(Owner);
        // Side2 lies inside Side1, so the second flip undoes the first for the letters: -1 times
        // -1 is 1.
        mSide1!.LocalScale = Data.BattleSide == 0 ? Mirrored : Vector3.One;
        mSide2!.LocalScale = mSide1.LocalScale;
    }
}

/// <summary>The same for what weakens.</summary>
public sealed class BuffAttrTipDebuff : BuffAttriTip
{
    protected override string MainAsset => "Battle/Pendant/BuffAttrTip02.tmpl";
}
