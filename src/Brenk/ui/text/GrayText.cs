namespace Brenk;

/// <summary>Lets a text turn gray with the images around it: its letters are white meanwhile, so that only the gray shows.</summary>
public sealed class GrayText : Behaviour
{
    string originStr = "", mWhite = "";
    bool isGray;

    Label? comp => field.OrNull() ?? (field = Owner.Get<Label>());

    public bool IsGray
    {
        set
        {
            if (value == isGray || comp is not { } label)
                return;

            isGray = value;
            if (value)
                label.Text = mWhite = $"<color=#ffffff>{originStr = label.Text}</color>";
            else if (label.Text == mWhite)      // another text may have been set meanwhile
                label.Text = originStr;
        }
    }
}
