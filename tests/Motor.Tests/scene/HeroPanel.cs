/*
 * Fills List with one clone of Cell per hero and raises Picked with the index of the one clicked.
 */
namespace Motor.Tests;

/// <summary>Lists the heroes to choose from: a panel as games write them.</summary>
public sealed class HeroPanel : Behaviour
{
    [TemplateField] public SceneObject List { get; set; } = null!;
    [TemplateField] public SceneObject Cell { get; set; } = null!;
    [TemplateField] public Curve Open { get; set; } = Curve.Straight();

    public Signal<int> Picked { get; } = new();

    protected override void OnEnable()
    {
        Owner.LocalScale = new Vector3(0.8f);
        Tween.Scale(Owner, Vector3.One, 0.2f).Ease(Open);
    }

    public void Show(IReadOnlyList<string> heroes)
    {
        foreach (var old in List.Children)
            old.Destroy();
        // Destroy takes effect only during the next step, so the old items are detached to empty
        // the list at once.
        List.DetachChildren();

        for (var i = 0; i < heroes.Count; i++)
        {
            // The loop has a single i for all its turns; without this copy each item would report
            // heroes.Count.
            var hero = i;
            var item = Cell.Clone(List);
            item.Find("txt_Name")!.Get<Label>()!.Text = heroes[i];
            item.Get<Button>()!.Clicked.Add(() => Picked.Raise(hero));
        }
    }

    public void Close() => Owner.Active = false;
}
