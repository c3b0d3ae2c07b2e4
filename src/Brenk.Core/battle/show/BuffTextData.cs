namespace Brenk;

/// <summary>The name of a buff on its way up from a unit.</summary>
public record struct BuffTextData(string content, Vector3 ShowPos) : UIPoolableData;
