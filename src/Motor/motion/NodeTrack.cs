namespace Motor;

/// <summary>How a clip moves one node.</summary>
internal abstract class NodeTrack(string node)
{
    /// <summary>Its path below the player's object; "" is that object itself.</summary>
    public string Node => node;

    public abstract Moves Moves { get; }

    /// <summary>Changes a resting place to that of a moment. The marks remember where it was last.</summary>
    public abstract void Apply(float time, ref Place place, ref Marks marks);

    internal struct Marks
    {
        public int At, Turn, Scale;
    }
}
