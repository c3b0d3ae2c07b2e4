using System.Numerics;

namespace Builder;

/// <summary>A part of a model that can move by itself.</summary>
public sealed class ModelNode(string name)
{
    public string Name { get; } = name;
    public Vector3 At { get; init; }
    public Quaternion Turn { get; init; } = Quaternion.Identity;

    /// <summary>What it shows; none for a node that only carries others.</summary>
    public Shape? Shape { get; init; }

    public string Shader { get; init; } = "Custom/bulingbuling";
    public List<ModelNode> Children { get; } = [];
}
