namespace Builder;

/// <summary>All recipes of units and things, and what is made from them.</summary>
public sealed class Recipes
{
    /// <summary>The file of the recipes, as it is written.</summary>
    sealed record Book(Dictionary<string, string> Palette, Dictionary<string, Recipe> Units, Dictionary<string, ParticleRecipe[]> Effects);

    readonly Book mBook;

    Recipes(Book book) => mBook = book;

    public static Recipes Load(string modelsJson) => new(JsonFile.Read<Book>(modelsJson));

    /// <summary>A unit or thing in one piece, with its outline.</summary>
    public Shape Whole(string name) => Sculpt(name).Whole();

    internal IReadOnlyDictionary<string, ParticleRecipe[]> Effects => mBook.Effects;

    internal Sculpture Sculpt(string name) => Sculpt(Find(name));

    internal Sculpture Sculpt(Recipe recipe) => new(recipe, new Palette(mBook.Palette, recipe.Swap));

    /// <summary>A recipe with everything it takes over from another one.</summary>
    internal Recipe Find(string name)
    {
        if (!mBook.Units.TryGetValue(name, out var recipe))
            throw new KeyNotFoundException($"no recipe is named {name}");
        if (recipe.Like == null)
            return recipe;

        var like = Find(recipe.Like);
        return new Recipe
        {
            Name = recipe.Name, Kind = like.Kind, Gait = like.Gait, Ink = like.Ink, Swap = recipe.Swap, Nodes = like.Nodes,
            Parts = [.. like.Parts, .. recipe.Parts],
        };
    }
}
