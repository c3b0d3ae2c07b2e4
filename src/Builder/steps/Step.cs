namespace Builder;

/// <summary>One part of the build: the files and folders it reads, and how it makes its own.</summary>
public sealed record Step(string Name, IReadOnlyList<string> Reads, Action<Output> Make);
