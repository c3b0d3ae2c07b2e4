namespace Motor;

/// <summary>Whether the shade changes from tops to undersides.</summary>
public enum AmbientModel
{
    Gradient,
    Flat
}
