namespace Brenk;

/// <summary>Writes the text beside it letter by letter whenever it is switched on.</summary>
public sealed class PrintTextAnimation : Behaviour
{
    Label? text;
    string oriText = "";
    float thisTime;

    /// <summary>Seconds a letter.</summary>
    [TemplateField] public float StepTime { get; set; } = 0.1f;

    /// <summary>Begins anew with the text that is there now.</summary>
    public void Rest()
    {
        if (text == null)
            return;

        (thisTime, oriText, text.Text) = (0, text.Text, "");
    }

    protected override void OnEnable()
    {
        text = Owner.Get<Label>();
        Rest();
    }

    protected override void OnDisable() => text.OrNull()?.Text = oriText;

    protected override void Update(float seconds)
    {
        if (text == null || text.Text == oriText)
            return;

        thisTime += seconds / StepTime;
        text.Text = oriText[..(int)MathF.Min(thisTime, oriText.Length)];
    }
}
