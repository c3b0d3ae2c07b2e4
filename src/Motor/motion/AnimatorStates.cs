using System.Text.Json;

namespace Motor;

public sealed class AnimatorStates : EngineObject
{
    /// <summary>Makes the states of a .controller file.</summary>
    internal static AnimatorStates Read(string file, JsonElement json) => throw new NotImplementedException();
}
