namespace Builder;

/// <summary>A picture that goes into an atlas, with all its names. Border (left, bottom, right, top) and margin count its pixels.</summary>
public sealed record Piece(string[] Names, Picture Picture, int[]? Border = null, int Margin = 0)
{
    public Piece Halved() => new(Names, Picture.Halved(), Border == null ? null : Array.ConvertAll(Border, side => side / 2), Margin / 2);
}
