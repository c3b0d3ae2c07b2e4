namespace Brenk;

/// <summary>Lets events of a clip play another one.</summary>
public sealed class EasyAnimation : Behaviour
{
    [TemplateField] public SceneObject? _go { get; set; }

    /// <summary>The number says nothing.</summary>
    public void PlayAnim(int go, string name) => _go.OrNull()?.Get<ClipPlayer>()?.Play(name);
}
