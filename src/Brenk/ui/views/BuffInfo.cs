namespace Brenk;

/// <summary>The words of a buff.</summary>
public sealed class BuffInfo : Behaviour
{
    Label? mTxt;

    public void Init() => mTxt = Owner.Find("txt_")?.Get<Label>();

    public void SetText(string text) => mTxt!.Text = text;
}
