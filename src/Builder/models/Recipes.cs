/*
 * Reads the book of recipes from JSON and hands out single recipes, merged and checked, or what is
 * sculpted from them. Find looks up a name, follows "like" from recipe to recipe and sends the
 * result of each step through Checked. Sculpt pairs a recipe with a palette made of the book's
 * colours and the recipe's own swaps, and Whole joins the nodes of that sculpture into one shape.
 * Nothing here changes the book once it is loaded: a merged recipe is a new object on every call.
 */
namespace Builder;

/// <summary>All recipes of units and things, and what is made from them.</summary>
public sealed class Recipes
{
    /// <summary>The file of the recipes, as it is written.</summary>
    sealed record Book(Dictionary<string, string> Palette, Dictionary<string, Recipe> Units, Dictionary<string, ParticleRecipe[]> Effects);

    const string File = "Art/models.json";

    static readonly string[] Kinds = ["friend", "guest", "prop", "goal"];

    readonly Book mBook;

    Recipes(Book book) => mBook = book;

    public static Recipes Load(string modelsJson) => new(JsonFile.Read<Book>(modelsJson));

    /// <summary>A unit or thing in one piece, with its outline.</summary>
    public Shape Whole(string name) => Sculpt(name).Whole();

    internal IReadOnlyDictionary<string, ParticleRecipe[]> Effects => mBook.Effects;

    /// <summary>Units that tables name by a number.</summary>
    internal IEnumerable<string> Numbered => mBook.Units.Keys.Where(name => name.All(char.IsAsciiDigit)).Order(StringComparer.Ordinal);

    internal bool Has(string name) => mBook.Units.ContainsKey(name);

    internal Sculpture Sculpt(string name)
    {
        var recipe = Find(name);
        return Slip.At($"{File}: {name}", () => Sculpt(recipe));
    }

    /// <summary>
    /// Takes the recipe as it is, without the merging and the checks of Find; Saucers uses this for
    /// recipes it puts together itself.
    /// </summary>
    internal Sculpture Sculpt(Recipe recipe) => new(recipe, new Palette(mBook.Palette, recipe.Swap));

    /// <summary>A recipe with everything it takes over from another one.</summary>
    internal Recipe Find(string name, int steps = 0)
    {
        if (!mBook.Units.TryGetValue(name, out var recipe))
            throw new FormatException($"{File}: no recipe is named {name}");
        // A chain without a loop meets no recipe twice, so more steps than recipes means it runs
        // in a circle: of two that are like each other, the call with step 3 throws.
        if (steps > mBook.Units.Count)
            throw new FormatException($"{File}: {name}: it is \"like\" itself");
        if (recipe.Like == null)
            return Checked(name, recipe);
        if (!mBook.Units.ContainsKey(recipe.Like))
            throw new FormatException($"{File}: {name}: it is like \"{recipe.Like}\", which is no recipe");

        var like = Find(recipe.Like, steps + 1);
        // Swap is not taken over, so a recipe writes its own. Own nodes stand behind the borrowed
        // ones and win where names are equal. Borrowed parts come first, which lets Borrowed tell
        // them apart by index alone.
        return Checked(name, new Recipe
        {
            Name = recipe.Name, Kind = recipe.Kind ?? like.Kind, Gait = recipe.Gait ?? like.Gait, Ink = recipe.Ink ?? like.Ink, Swap = recipe.Swap,
            Nodes = like.Nodes.Concat(recipe.Nodes).GroupBy(node => node.Key).ToDictionary(node => node.Key, node => node.Last().Value),
            Parts = [.. like.Parts, .. recipe.Parts], Borrowed = like.Parts.Count,
        });
    }

    static Recipe Checked(string name, Recipe recipe)
    {
        if (recipe.Kind != null && !Kinds.Contains(recipe.Kind))
            throw new FormatException($"{File}: {name}: there is no kind \"{recipe.Kind}\", only {string.Join(", ", Kinds)}");
        if (recipe.Gait != null && !Gaits.All.ContainsKey(recipe.Gait))
            throw new FormatException($"{File}: {name}: there is no gait \"{recipe.Gait}\", only {string.Join(", ", Gaits.All.Keys)}");
        foreach (var node in recipe.Nodes.Where(node => node.Value.Length != 3))
            throw new FormatException($"{File}: {name}: the node \"{node.Key}\" has not three numbers");

        foreach (var node in recipe.Parts.SelectMany(part => new[] { part.Node, part.Twin }))
        {
            // A sculpture has a body in any case, and "" as twin means the part's own node, so
            // neither needs an entry in Nodes.
            if (node is not (null or "" or "body") && !recipe.Nodes.ContainsKey(node))
                throw new FormatException($"{File}: {name}: a part sits on \"{node}\", which is none of its nodes");
        }

        return recipe;
    }
}
