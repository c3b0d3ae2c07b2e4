namespace Brenk;

/// <summary>Writes the text beside it letter by letter whenever it is switched on.</summary>
public sealed class PrintTextAnimation : Behaviour
{
    Label? mText;
    string mOriText = "";
    float mThisTime;

    /// <summary>All letters are there: from now on the text is whatever others make of it.</summary>
    bool IsDone => mThisTime >= mOriText.Length;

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

    protected override void OnDisable()
    {
        if (!IsDone)
            mText.OrNull()?.Text = mOriText;
    }

    protected override void Update(float seconds)
    {
        if (mText == null || IsDone)
            return;

        mThisTime += seconds / StepTime;
        mText.Text = mOriText[..(int)MathF.Min(mThisTime, mOriText.Length)];
    }
}
