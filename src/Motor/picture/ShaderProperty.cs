namespace Motor;

/// <summary>A property that a shader declares: its slot, or one number of it (0 to 3, -1 means all), and the value of materials that don't set it.</summary>
/// <param name="Level">With less detail than that its colour is black.</param>
internal sealed record ShaderProperty(string Name, Slot Slot, int Number, Vector4 Value, int Level = 0);
