namespace Brenk;

/// <summary>Lets a text turn gray with the images around it: its letters are white meanwhile, so that only the gray shows.</summary>
public sealed class GrayText : Behaviour
{
    string mOriginStr = "", mWhite = "";
    bool mIsGray;

    Label? comp => field.OrNull() ?? (field = Owner.Get<Label>());

    public bool IsGray
    {
        set
        {
            if (value == mIsGray || comp is not { } label)
                return;

            mIsGray = value;
            if (value)
                label.Text = mWhite = $"<color=#ffffff>{mOriginStr = label.Text}</color>";
            else if (label.Text == mWhite)      // another text may have been set meanwhile
                label.Text = mOriginStr;
        }
    }
}
