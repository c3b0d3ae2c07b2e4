using System.Text;

namespace Builder;

/// <summary>Many pictures in one, with the material that names them.</summary>
public sealed class Atlas(string name)
{
    // Sprites lie twice this far apart. Each repeats its edge up to half way, so that copies of half and quarter size stay clean.
    const int Gap = 4;

    readonly List<Placed> mPlaced = [];

    /// <summary>Lays the pieces out and writes the picture and a material for each shader, all with the same sprites.</summary>
    public void Make(Output into, IEnumerable<Piece> pieces, int pixelsPerUnit, params (string Material, string Shader)[] materials)
    {
        var picture = LayOut([.. pieces.OrderByDescending(p => Math.Max(p.Picture.Width, p.Picture.Height)).ThenBy(p => p.Names[0], StringComparer.Ordinal)]);
        picture.SpreadColours(Gap * 2);
        picture.Save(into.PathOf($"atlas/{name}.png"));
        foreach (var (material, shader) in materials)
            into.Write($"atlas/{material}Mat.mat", Material(shader, pixelsPerUnit, $"atlas/{name}.png"));
    }

    /// <summary>A material for a picture that stays as it is, with the piece as its only sprite.</summary>
    public void MakeOf(Output into, Piece piece, string picture, int pixelsPerUnit, string shader)
    {
        mPlaced.Add(new(piece.Names[0], 0, 0, piece));
        into.Write($"atlas/{name}Mat.mat", Material(shader, pixelsPerUnit, picture));
    }

    /// <summary>The rows of the table that finds the atlas of a picture.</summary>
    public IEnumerable<string> Rows(params string[] except) => mPlaced.Where(p => !except.Contains(p.Name)).Select(p =>
        $"\"{p.Name}\":[\"{name}\",{p.X},{p.Y},{p.Width},{p.Height},{string.Join(',', p.Piece.Border ?? [0, 0, 0, 0])}]");

    Picture LayOut(Piece[] pieces)
    {
        var widest = pieces.Max(p => p.Picture.Width) + 2 * Gap;
        var (shelf, places) = Enumerable.Range(0, 24)
            .Select(i => Arrange(pieces, widest + i * 64))
            .MinBy(laid => laid.Shelf.Area);
        if (shelf.Area == long.MaxValue)
            throw new FormatException($"atlases.json: {name}: its pictures find no room in {Shelf.Largest} x {Shelf.Largest} pixels; some need a view of their own");

        var sheet = new Picture(shelf.Width, shelf.Height);
        for (var i = 0; i < pieces.Length; i++)
        {
            var (piece, x, y) = (pieces[i], places[i].X + Gap, places[i].Y + Gap);
            Draw(sheet, piece.Picture, x, y);
            foreach (var known in piece.Names)
                mPlaced.Add(new(known, x, sheet.Height - y - piece.Picture.Height, piece));
        }

        return sheet;
    }

    static (Shelf Shelf, (int X, int Y)[] Places) Arrange(Piece[] pieces, int width)
    {
        var shelf = new Shelf(width);
        return (shelf, Array.ConvertAll(pieces, p => shelf.Place(p.Picture.Width + 2 * Gap, p.Picture.Height + 2 * Gap)));
    }

    static void Draw(Picture sheet, Picture picture, int left, int top)
    {
        for (var y = -Gap; y < picture.Height + Gap; y++)
        {
            for (var x = -Gap; x < picture.Width + Gap; x++)
                sheet[left + x, top + y] = picture[Math.Clamp(x, 0, picture.Width - 1), Math.Clamp(y, 0, picture.Height - 1)];
        }
    }

    string Material(string shader, int pixelsPerUnit, string picture)
    {
        var text = new StringBuilder($"{{ \"shader\": \"{shader}\", \"_MainTex\": \"{picture}\", \"sprites\": {{");
        foreach (var p in mPlaced)
        {
            text.Append(p == mPlaced[0] ? "\n" : ",\n")
                .Append($"  \"{p.Name}\": {{ \"pixels\": [{p.X}, {p.Y}, {p.Width}, {p.Height}], ");
            if (p.Piece.Border != null)
                text.Append($"\"border\": [{string.Join(", ", p.Piece.Border)}], ");
            if (p.Piece.Margin > 0)
                text.Append($"\"margin\": {p.Piece.Margin}, ");
            text.Append($"\"pixelsPerUnit\": {pixelsPerUnit} }}");
        }

        return text.Append("\n} }\n").ToString();
    }

    // From the lower left, as materials count.
    sealed record Placed(string Name, int X, int Y, Piece Piece)
    {
        public int Width => Piece.Picture.Width;
        public int Height => Piece.Picture.Height;
    }
}
