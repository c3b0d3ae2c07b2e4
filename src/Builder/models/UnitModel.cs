using System.Numerics;
using Motor.Maths;

namespace Builder;

/// <summary>A unit as the game loads it: the tree of its nodes, its clips and the points where things happen.</summary>
sealed class UnitModel
{
    readonly string mId;
    readonly Recipe mRecipe;
    readonly Sculpture mSculpture;

    public UnitModel(string id, Recipe recipe, Sculpture sculpture)
    {
        (mId, mRecipe, mSculpture) = (id, recipe, sculpture);
        Body = NodeOf("body", Vector3.Zero);
        foreach (var name in sculpture.Shapes.Keys.Where(name => name != "body" && !name.EndsWith(".eyes")))
            Body.Children.Add(NodeOf(name, PivotOf(name)));
    }

    public ModelNode Body { get; }

    public float Radius => mSculpture.Radius;

    /// <summary>Points on the upright axis that never move with the body. Towers throw out of their top, so a shot looks right in every direction.</summary>
    public IEnumerable<(string Name, Vector3 At)> Points =>
    [
        ("shot", new Vector3(0, mSculpture.Top, 0)),
        ("hit", new Vector3(0, mSculpture.Top / 2, 0)),
        ("top", new Vector3(0, mSculpture.Top + 0.25f, 0)),
        ("bottom", new Vector3(0, 0.05f, 0)),
        ("newWeapon", new Vector3(0, mSculpture.Top, 0)),
    ];

    public List<ModelClip> Clips()
    {
        var rest = new Dictionary<string, Vector3>();
        void Add(ModelNode node)
        {
            rest[node.Name] = node.At;
            node.Children.ForEach(Add);
        }

        Add(Body);
        return Film.Shoot(new Puppet(mId, mRecipe.Gait ?? Gaits.Usual, rest.Keys), rest);
    }

    ModelNode NodeOf(string name, Vector3 pivot)
    {
        var node = new ModelNode(name) { At = pivot, Shape = Seen(name, Matrix4x4.CreateTranslation(pivot)) };
        if (mRecipe.Parts.Find(part => part.Face != null && part.Node == name)?.Face is { } face)
        {
            var middle = Face.Middle(face);
            var turn = Angles.Look(middle.Out);
            var place = Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(middle.At);
            node.Children.Add(new ModelNode(name + ".eyes") { At = middle.At - pivot, Turn = turn, Shape = Seen(name + ".eyes", place) });
        }

        if (name is "handL" or "handR")
            node.Children.Add(new ModelNode(name == "handL" ? "_weaponLeft" : "_weaponRight"));
        return node;
    }

    /// <summary>A shape as its own node sees it, which stands at this place.</summary>
    Shape Seen(string name, Matrix4x4 place)
    {
        Matrix4x4.Invert(place, out var back);
        var shape = new Shape();
        shape.Add(mSculpture.Shapes[name], back);
        return shape;
    }

    Vector3 PivotOf(string name) => mRecipe.Nodes.TryGetValue(name, out var at) ? new Vector3(at[0], at[1], at[2]) : Vector3.Zero;
}
