namespace Builder;

/// <summary>The pictures of the interface: atlases of pieces, those that stay files, and the table that says which atlas has a picture.</summary>
sealed class InterfacePictures(string content, Output into)
{
    const string PieceFile = "Art/ui/pieces.json", AtlasFile = "atlases.json";
    const int Scale = 2;   // pieces are drawn at twice the size that the canvas shows

    static readonly Measures Icon = new([128, 128], 0, null), Map = new([244, 244], 0, null, Alone: true);

    readonly Dictionary<string, Measures> mPieces = Read<Dictionary<string, Measures>>(content, PieceFile);
    readonly Layout mLayout = Read<Layout>(content, AtlasFile);

    public static void Make(string content, Output into) => new InterfacePictures(content, into).Make();

    void Make()
    {
        if (mLayout is not { Views: { } own, Copies: { } copies, SecondNames: not null } || own.Concat(copies).Any(list => list.Value == null))
            throw new FormatException($"{AtlasFile}: one of its lists is missing");

        foreach (var name in Directory.EnumerateFiles(Path.Combine(content, "Art/ui"), "*.png").Select(Path.GetFileNameWithoutExtension).OfType<string>())
        {
            if (mPieces.ContainsKey(name))
                continue;
            if (name.StartsWith("head_") || int.TryParse(name, out _))
                mPieces[name] = Icon;
            else if (name.StartsWith("map_"))
                mPieces[name] = Map;
            else
                into.Remark($"{PieceFile}: {name}: the picture has no row here, so nobody can show it. Those of units need none: they are named head_1006, a trick's 10069");
        }

        foreach (var (name, piece) in mLayout.SecondNames.Where(names => !mPieces.ContainsKey(names.Value)))
            into.Problem(AtlasFile, name, $"there is no picture \"{piece}\"");

        Parallel.ForEach(mPieces.Keys.Where(StaysFile), Keep);

        var views = mLayout.Views.SelectMany(view => view.Value).ToHashSet();
        var atlases = new Dictionary<string, IEnumerable<string>>(mLayout.Views.Select(v => KeyValuePair.Create(v.Key, v.Value.AsEnumerable())))
        {
            ["ui"] = mPieces.Keys.Where(name => !StaysFile(name) && !views.Contains(name)),
        };
        var rows = atlases.AsParallel().AsOrdered().SelectMany(atlas => MakeAtlas(atlas.Key, atlas.Value)).ToList();
        into.Write("Config/Json/Atlas.txt", $"{{\n{string.Join(",\n", rows)}\n}}\n");
    }

    // Heads and the signs of tricks. They are shown one at a time, so each is a file of its own.
    bool IsIcon(string name) => mPieces[name] == Icon;

    bool StaysFile(string name) => IsIcon(name) || mPieces[name].Alone;

    // Scripts find it by its name, templates through a material of the same name.
    void Keep(string name)
    {
        if (Load(name) is not { } piece)
            return;

        foreach (var known in piece.Names)
            into.Copy(PictureFile(name), $"atlas/icon/{known}.png");
        if (!IsIcon(name))
            new Atlas(name).MakeOf(into, piece, $"atlas/icon/{name}.png", 100 * Scale, "UI/Default");
    }

    // What is far and misty anyway is kept at half its size: no one sees it, and it is most of what the first screen has to load.
    List<string> MakeAtlas(string name, IEnumerable<string> names)
    {
        var copies = mLayout.Copies.GetValueOrDefault(name, []);
        var pieces = names.Concat(copies).Select(Load).OfType<Piece>();
        var isHalf = mLayout.HalfSize.Contains(name);
        var atlas = new Atlas(name);
        atlas.Make(into, isHalf ? pieces.Select(piece => piece.Halved()) : pieces, isHalf ? 100 * Scale / 2 : 100 * Scale, (name, "UI/Default"));
        return [.. atlas.Rows(except: copies)];
    }

    Piece? Load(string name)
    {
        if (!mPieces.TryGetValue(name, out var measures) || !File.Exists(PictureFile(name)))
        {
            into.Problem(mPieces.ContainsKey(name) ? PieceFile : AtlasFile, name, "there is no such picture");
            return null;
        }

        if (measures.Size is not { Length: 2 })
        {
            into.Problem(PieceFile, name, "its size has not two numbers");
            return null;
        }

        if (measures.Borders is { Length: not 4 })
            into.Remark($"{PieceFile}: {name}: its borders have not four numbers: left, top, right, bottom");

        var picture = Picture.Load(PictureFile(name));
        var wanted = Array.ConvertAll(measures.Size, side => (side + 2 * measures.Margin) * Scale);
        if (picture.Width != wanted[0] || picture.Height != wanted[1])
            into.Remark($"Art/ui/{name}.png: it has {picture.Width} x {picture.Height} pixels, not {wanted[0]} x {wanted[1]}{(measures == Icon || measures == Map ? "" : $", which size and margin in {PieceFile} ask for")}");

        // Artists go clockwise from the left, sprites from left and bottom to right and top.
        var border = measures.Borders is [var left, var top, var right, var bottom]
            ? new[] { left * Scale, bottom * Scale, right * Scale, top * Scale }
            : null;
        return new([.. NamesOf(name)], picture, border, measures.Margin * Scale);
    }

    IEnumerable<string> NamesOf(string piece) =>
        mLayout.SecondNames.Where(names => names.Value == piece).Select(names => names.Key).Prepend(piece);

    string PictureFile(string name) => Path.Combine(content, "Art/ui", name + ".png");

    static T Read<T>(string content, string file) => JsonFile.Read<T>(Path.Combine(content, file));

    /// <param name="Alone">A large picture that is shown by itself: as a file of its own it takes a fifth of the room.</param>
    sealed record Measures(int[] Size, int Margin, int[]? Borders, bool Alone = false);
    /// <param name="Views">Atlases of their own, so that a screen loads only what it shows. All else is in "ui".</param>
    /// <param name="HalfSize">Atlases kept at half the size of their pictures.</param>
    /// <param name="Copies">Small pieces that lie in a view as well, so that its screen can do without "ui".</param>
    sealed record Layout(Dictionary<string, string[]> Views, string[] HalfSize, Dictionary<string, string[]> Copies, Dictionary<string, string> SecondNames);
}
