namespace Brenk;

/// <summary>Writes the text beside it letter by letter whenever it is switched on.</summary>
public sealed class PrintTextAnimation : Behaviour
{
    Label? mText;
    string mOriText = "";
    float mThisTime;

    /// <summary>Seconds a letter.</summary>
    [TemplateField] public float StepTime { get; set; } = 0.1f;

    /// <summary>Begins anew with the text that is there now.</summary>
    public void Rest()
    {
        if (mText == null)
            return;

        (mThisTime, mOriText, mText.Text) = (0, mText.Text, "");
    }

    protected override void OnEnable()
    {
        mText = Owner.Get<Label>();
        Rest();
    }

    protected override void OnDisable() => mText.OrNull()?.Text = mOriText;

    protected override void Update(float seconds)
    {
        if (mText == null || mText.Text == mOriText)
            return;

        mThisTime += seconds / StepTime;
        mText.Text = mOriText[..(int)MathF.Min(mThisTime, mOriText.Length)];
    }
}
