using System.Text.Json;

namespace Motor;

public sealed class Clip : EngineObject
{
    internal Clip(string name, float length, WrapMode wrap) => throw new NotImplementedException();

    public float Length => throw new NotImplementedException();
    public WrapMode Wrap => throw new NotImplementedException();

    /// <summary>Makes the clip of an .anim file.</summary>
    internal static Clip Read(string file, JsonElement json) => throw new NotImplementedException();

    // Models bring whole keys, straight from one to the next. A node is named by its path below the player's object.
    internal void AddPlaces(string node, float[] times, Vector3[] at) => throw new NotImplementedException();
    internal void AddTurns(string node, float[] times, Quaternion[] turns) => throw new NotImplementedException();
    internal void AddScales(string node, float[] times, Vector3[] scales) => throw new NotImplementedException();
}
