/*
 * Checks that cloning keeps the values of components. The theory runs over each concrete component
 * type in the engine's assembly, found by reflection, so a new type is tested without being
 * listed; it changes the plain members, clones the owner and compares.
 */
namespace Motor.Tests;

public sealed class CloneTests : IDisposable
{
    readonly Headless game = new();

    public void Dispose() => game.Dispose();

    public static TheoryData<Type> Kinds() =>
        [.. typeof(Component).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(Component)) && !type.IsAbstract)];

    /// <summary>Whatever a template can set in a component of the engine must come through, however its properties hang together.</summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void EveryComponentKeepsItsValues(Type kind)
    {
        var owner = new SceneObject("o", new SceneObject("parent") { Active = false });
        var original = owner.Rect is { } rect && kind == typeof(UIRect) ? rect : owner.Add(kind.Name);
        var members = TemplateMembers.Of(kind).Plain;
        foreach (var member in members)
            if (Change(member.Get(original)) is { } value)
                member.Set(original, value);

        var clone = owner.Clone().Get(kind.Name)!;

        // Compares with what the original now reads, not with what was written, as a setter may
        // adjust its value or another member's.
        Assert.All(members, member => Assert.Equal((member.Name, member.Get(original)), (member.Name, member.Get(clone))));
    }

    [Fact]
    public void ALineKeepsItsPoints()
    {
        var line = new SceneObject("line").Add<LineRenderer>();
        line.SetPoints([Vector3.Zero, new Vector3(9, 0, 0)]);

        Assert.Equal(line.Bounds, line.Owner.Clone().Get<LineRenderer>()!.Bounds);
    }

    /// <summary>
    /// Aims at a value unlike the one passed in, so that a default can't pass for a copied value;
    /// null leaves the member alone, as for enums.
    /// </summary>
    static object? Change(object? value) => value switch
    {
        bool on => !on,
        int number => number + 3,
        float number => number + 2.5f,
        string text => text + "x",
        Vector2 v => v + new Vector2(1, 2),
        Vector4 v => v + new Vector4(1, 2, 3, 4),
        Color color => color with { G = 0.25f },
        _ => null
    };
}
