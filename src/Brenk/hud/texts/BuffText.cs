/*
 * Gives RisingText the template, label, place and words for one buff tip, which BuffTips requests
 * once a free place is found.
 */
namespace Brenk;

/// <summary>The name of a buff.</summary>
public sealed class BuffText : RisingText<BuffTextData>
{
    protected override string MainAsset => "Battle/Pendant/BuffAttrText.tmpl";
    protected override string LabelPath => "daxiao/BuffAttrText_anim/Content";
    protected override Vector3 ShowPos => Data.ShowPos;

    protected override void Write(Label text) => Say(text, Data.content);
}
