namespace Brenk;

/// <summary>The first thing one sees: the yard at night, and a pot that answers to its name.</summary>
public sealed class TeaHouse : Behaviour
{
    [TemplateField] public SceneObject Pot { get; set; } = null!;
    [TemplateField] public SceneObject Splash { get; set; } = null!;
    [TemplateField] public InputField NameField { get; set; } = null!;
    [TemplateField] public Label Answer { get; set; } = null!;
    [TemplateField] public AudioSource Voice { get; set; } = null!;

    protected override void Start() => Scenes.Load("Scene/1.motor", now: true);

    /// <summary>The seal on the panel was pressed.</summary>
    public void Pour()
    {
        var name = NameField.Text.Trim();
        Answer.Text = name == "" ? "水开了！客人来了也不怕。" : $"{name}来了，水开了！";
        Pot.GetInChildren<Animator>(inactive: false)?.Play("skill_01");
        Voice.Play();
        var splash = Splash.Clone(Pot.Position + new Vector3(0, 1.8f, 0), Quaternion.Identity);
        CallLater(splash.Destroy, 2);
    }
}
