namespace Brenk;

/// <summary>A film, where it is shown, and who hears how it goes: the number of an event and of an error.</summary>
public sealed record BrenkVideoData(string Path, SceneObject Parent, Action<int, int>? Callback) : UIPoolableData;
