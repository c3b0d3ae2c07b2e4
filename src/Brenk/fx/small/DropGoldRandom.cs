/*
 * Puts its object at a fixed height when enabled, and gives top a random turn about Y and one
 * random scale for all axes; without a living top it changes nothing.
 */
namespace Brenk;

/// <summary>Makes every heap of gold lie and look a little different.</summary>
public sealed class DropGoldRandom : Behaviour
{
    [TemplateField] public SceneObject? top { get; set; }
    [TemplateField] public SceneObject? child { get; set; }
    [TemplateField] public int InitHeight { get; set; }
    [TemplateField] public Vector2 RandomScale { get; set; } = new(1, 1.5f);

    protected override void OnEnable()
    {
        if (!top.IsAlive())
            return;

        Owner.Position = Owner.Position with { Y = InitHeight };
        top.Euler = new Vector3(0, Rng.Shared.Int(0, 360), 0);
        var scale = Rng.Shared.Float(RandomScale.X, RandomScale.Y);
        // Without a living child the scale is inverted: 1.25 becomes 0.8.
        top.LocalScale = new Vector3(child.IsAlive() ? scale : 1 / scale);
    }
}
