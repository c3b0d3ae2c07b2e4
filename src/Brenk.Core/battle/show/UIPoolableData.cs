namespace Brenk;

/// <summary>Marks what an item of the interface can be filled with.</summary>
public interface UIPoolableData;
