/*
 * Checks the recipes in content/Art/models.json and the messages that faulty ones give. The units'
 * shapes come from one Recipes object, loaded once for the class, and are measured triangle by
 * triangle. The messages come from a small file in the temporary folder, rewritten twice within
 * one test: Load reads it, and Whole then puts together the unit asked for.
 */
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
            Assert.InRange(shape.Triangles.Count / 3, 300, 460);
            for (var i = 0; i < shape.Triangles.Count; i += 3)
            {
                var (a, b, c) = (shape.Triangles[i], shape.Triangles[i + 1], shape.Triangles[i + 2]);
                var front = Vector3.Cross(shape.Vertices[b] - shape.Vertices[a], shape.Vertices[c] - shape.Vertices[a]);
                // The cross product of two edges points to the side that shows, and the summed
                // normals point outwards, so both must agree. The small negative limit lets a
                // triangle without area pass, as its product is 0.
                Assert.True(Vector3.Dot(front, shape.Normals[a] + shape.Normals[b] + shape.Normals[c]) > -1e-4f, $"{unit}: triangle {i / 3} is inside out");
            }
        }
    }

    [Theory]
    [InlineData("2007", "Art/models.json: 2007: part 2: a list of numbers is too short")]
    [InlineData("2008", "Art/models.json: 2008: part 1: a list of numbers is too short")]
    [InlineData("2009", null)]       // nodes of its own beside those that it takes over
    [InlineData("2010", "Art/models.json: 2010: it is like \"one\", which is no recipe")]
    [InlineData("2011", "Art/models.json: 2011: part 1: its hull is larger than its 1 bands")]
    [InlineData("2012", "Art/models.json: 2012: it has no parts that make a body")]
    [InlineData("2013", "Art/models.json: 2013: part 1: ring, row: it has 1 to 1000 copies")]
    [InlineData("2014", "Art/models.json: 2014: part 1: n, rings: 360 is the most, and a ball has 1 ring or more")]
    [InlineData("2015", "Art/models.json: 2015: there is no gait \"trott\", only hop, inch, trot, wobble, flutter, sneak, heavy")]
    public void ASlipIsToldWithItsPart(string unit, string? slip)
    {
        var file = Path.GetTempFileName();
        // Parts are counted from 1 in the unit's own list: 2008 takes over a part from "1", yet
        // its slip is in part 1.
        File.WriteAllText(file, """
            { "palette": { "inkFriend": "#000000" }, "effects": {}, "units": {
              "1": { "nodes": { "lid": [0, 1, 0] }, "parts": [ { "ball": [1], "c": "#ffffff", "node": "lid" } ] },
              "2007": { "parts": [ { "ball": [1], "c": "#ffffff" }, { "ball": [1], "c": "#ffffff", "at": [0, 1] } ] },
              "2008": { "like": "1", "parts": [ { "ball": [1], "c": "#ffffff", "at": [0, 1] } ] },
              "2009": { "like": "1", "nodes": { "wand": [0, 1, 0] }, "parts": [ { "ball": [1], "c": "#ffffff", "node": "wand" } ] },
              "2010": { "like": "one", "parts": [] },
              "2011": { "parts": [ { "lathe": [[1, 0, "#ffffff"], [1, 1]], "hull": 2 } ] },
              "2012": { "parts": [] },
              "2013": { "parts": [ { "ball": [1], "c": "#ffffff", "ring": [1000000, 0] } ] },
              "2014": { "parts": [ { "ball": [1], "c": "#ffffff", "n": 1000000000 } ] },
              "2015": { "like": "1", "gait": "trott" } } }
            """);
        // Without an exception the message is null, as 2009 expects. That case also shows that
        // Load accepts the file with its faulty neighbours, whose slips come out in Whole.
        Assert.Equal(slip, Record.Exception(() => Recipes.Load(file).Whole(unit))?.Message);

        File.WriteAllText(file, "{ \"palette\": {}, \"effects\": {},\n\"units\": { \"1\": { \"prats\": [] } } }");
        Assert.Equal($"{file}, line 2: there is no field \"prats\"", Record.Exception(() => Recipes.Load(file))?.Message);

        File.WriteAllText(file, "{ \"palette\": {}, \"effects\": {}, \"units\": {\n\"1\": {},\n\"1\": {} } }");
        Assert.Equal($"{file}, line 3: \"1\" is there twice", Record.Exception(() => Recipes.Load(file))?.Message);
        File.Delete(file);
    }
}
