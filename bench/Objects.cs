/*
 * Builds large trees of scene objects and times a frame in which they move, the same frame with
 * world places read, and the cloning of small trees. The units stay in the scene to the end, so
 * they also move in the frames that clean up after cloning. Clones pile up during a pass and Leave
 * removes them afterwards, outside the measured time.
 */
namespace Bench;

/// <summary>The tree, the frame and clones, at the size of a large battle.</summary>
static class Objects
{
    sealed class Mover : Behaviour
    {
        [TemplateField] public int Speed { get; set; }
        [TemplateField] public SceneObject? Goal { get; set; }

        protected override void Update(float seconds) => Owner.LocalPosition += new Vector3(seconds, 0, 0);
    }

    public static void Run()
    {
        Row.Title("Objects: the tree, the frame and clones");
        using var game = new Headless();
        var all = new List<SceneObject>();
        var clones = new List<SceneObject>();
        for (var i = 0; i < 300; i++)
        {
            var unit = new SceneObject("unit");
            unit.Add<Mover>();
            // Five chains of three hang under each unit: parts 0, 3, 6, 9 and 12 on the unit
            // itself, the others on the part before. The list holds parts without their units,
            // 4500 in all.
            for (var part = 0; part < 15; part++)
                all.Add(new SceneObject("part", part % 3 == 0 ? unit : all[^1]));
        }

        Row.Run("frame with 300 moving units of 16 objects", () => game.Step());
        Row.Run("the same, every place read", () =>
        {
            game.Step();
            foreach (var o in all)
                _ = o.ToWorld;
        });

        var picture = Tree(() => new MeshRenderer());
        var panel = Tree(() => new Image());
        Row.Run("clone of 20 objects", () => clones.Add(picture.Clone()), times: 100, after: Leave);
        Row.Run("clone of 20 pictures of the interface", () => clones.Add(panel.Clone()), times: 100, after: Leave);

        void Leave()
        {
            foreach (var clone in clones)
                clone.Destroy();
            // Without this the next pass would destroy the same clones again.
            clones.Clear();
            game.Step();
        }
    }

    static SceneObject Tree(Func<Component> look)
    {
        var top = new SceneObject("top");
        // Goal points back at the root, so a clone has to deal with a reference into its own tree.
        top.Add(new Mover { Goal = top });
        top.Add(look());
        // Parts 1, 4, 8, 12 and 16 go under the top and the rest under the newest of these, which
        // makes 20 objects on three levels.
        for (var i = 1; i < 20; i++)
            new SceneObject("part", top.Children.Count > 0 && i % 4 != 0 ? top.Children[^1] : top).Add(look());
        return top;
    }
}
