namespace Builder;

/// <summary>One part of the build.</summary>
/// <param name="Reads">The files and folders it is made of; null for everything that earlier stages made, and the game itself.</param>
public sealed record Step(string Name, IReadOnlyList<string>? Reads, Action<Output> Make);
