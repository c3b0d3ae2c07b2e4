using Builder;

namespace Motor.Tests;

public class RecipeTests
{
    static readonly Recipes Recipes = Recipes.Load(Path.Combine(Repository.Folder, "content/Art/models.json"));

    /// <summary>Sixty of them are on a field at once. An inside-out surface is not drawn at all.</summary>
    [Fact]
    public void UnitsAreLightAndShowTheirFronts()
    {
        foreach (var unit in (int[])[1001, 1002, 1003, 1004, 1005, 2001, 2002, 2003, 2004, 2005, 2006, 3001, 3002, 3003, 3004, 3005, 3006])
        {
            var shape = Recipes.Whole($"{unit}");
            Assert.InRange(shape.Triangles.Count / 3, 300, 450);
            for (var i = 0; i < shape.Triangles.Count; i += 3)
            {
                var (a, b, c) = (shape.Triangles[i], shape.Triangles[i + 1], shape.Triangles[i + 2]);
                var front = Vector3.Cross(shape.Vertices[b] - shape.Vertices[a], shape.Vertices[c] - shape.Vertices[a]);
                Assert.True(Vector3.Dot(front, shape.Normals[a] + shape.Normals[b] + shape.Normals[c]) > -1e-4f, $"{unit}: triangle {i / 3} is inside out");
            }
        }
    }
    [Fact]
    public void ASlipIsToldWithItsPart()
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, """
            { "palette": {}, "effects": {}, "units": { "2007": { "parts": [ { "ball": [1], "c": "#ffffff" }, { "ball": [1], "c": "#ffffff", "at": [0, 1] } ] } } }
            """);
        var slip = Assert.Throws<FormatException>(() => Recipes.Load(file).Whole("2007"));
        Assert.Equal("Art/models.json: 2007: part 2: a list of numbers is too short", slip.Message);
        File.Delete(file);
    }
}
