namespace Motor;

/// <summary>A packed picture or bit of sound, and its second in the film.</summary>
internal readonly record struct FilmPart(float At, byte[] Data);
