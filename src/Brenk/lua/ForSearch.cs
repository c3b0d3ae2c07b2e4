namespace Brenk;

/// <summary>Marks an object that scripts find by its full path, also while it is switched off.</summary>
public sealed class ForSearch : Component;
