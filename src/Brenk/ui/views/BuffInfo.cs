namespace Brenk;

/// <summary>The words of a buff.</summary>
public sealed class BuffInfo : Behaviour
{
    Label? _txt;

    public void Init() => _txt = Owner.Find("txt_")?.Get<Label>();

    public void SetText(string text) => _txt!.Text = text;
}
