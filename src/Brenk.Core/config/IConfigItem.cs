namespace Brenk;

/// <summary>A row of a table.</summary>
public abstract class IConfigItem;
