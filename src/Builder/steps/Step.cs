namespace Builder;

/// <summary>
/// One part of the build. Who makes files ends the build when he cannot make them. Who only looks at what others have made is
/// heard, and the game starts all the same; only what nobody can read ends the build there, too.
/// </summary>
/// <param name="Reads">The files and folders it is made of; null for everything that earlier stages made, and the game itself.</param>
/// <param name="IsCheck">It makes nothing, it only looks.</param>
public sealed record Step(string Name, IReadOnlyList<string>? Reads, Action<Output> Make, bool IsCheck = false);
