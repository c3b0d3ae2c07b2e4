/*
 * Holds values of many kinds for the template tests, which fill it from JSON by member name and
 * clone it; renaming a member or Hear breaks those texts.
 */
namespace Motor.Tests;

/// <summary>A component as games write them, with a field of every kind that templates can set.</summary>
public sealed class Gadget : Behaviour
{
    [TemplateField] public int Count { get; set; }
    [TemplateField] public int Mask;
    [TemplateField] public WrapMode Mode { get; set; }
    [TemplateField] public Color Tint { get; set; }
    [TemplateField] public Curve Way { get; set; } = new();
    [TemplateField] public List<Part> Parts { get; set; } = [];
    [TemplateField] public SceneObject[] Others { get; set; } = [];
    [TemplateField] public Gadget? Partner { get; set; }
    [TemplateField] public SceneObject? Model { get; set; }
    /// <summary>
    /// Has no setter: listeners are added to the signal that is already there.
    /// </summary>
    [TemplateField] public Signal<int> Rung { get; } = new();
    /// <summary>
    /// Without TemplateField, so a clone starts from 0 again.
    /// </summary>
    public int Secret { get; set; }
    public int Heard { get; private set; }

    public void Hear(int value) => Heard += value;

    public sealed class Part
    {
        public string Name = "";
        public Vector3 At { get; set; }
    }
}
