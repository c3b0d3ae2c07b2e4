namespace Brenk;

/// <summary>Writes a text in smaller letters when it would find no room on its sign, as another language may need more.</summary>
public sealed class ShrinkingText : Behaviour
{
    const int Least = 10;

    Label mLabel = null!;
    string mText = "";
    int mSize;

    protected override void Start()
    {
        mLabel = Owner.Get<Label>()!;
        mSize = mLabel.Size;
    }

    protected override void LateUpdate(float seconds)
    {
        if (ReferenceEquals(mText, mLabel.Text))
            return;

        mText = mLabel.Text;
        mLabel.Size = mSize;
        while (!mLabel.HasRoom && mLabel.Size > Least)
            mLabel.Size--;
    }
}
