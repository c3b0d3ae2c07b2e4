namespace Brenk;

/// <summary>Lets a clip change how the text beside it is aligned.</summary>
public sealed class TextAnimEvent : Behaviour
{
    public Label? Comp => field.OrNull() ?? (field = Owner.Get<Label>());

    /// <summary>0 to 8, from the upper left to the lower right.</summary>
    public void SetAliment(int anchor) => Comp?.Align = (Align)anchor;
}
