namespace Brenk;

/// <summary>What the game's own parts of the interface are made of.</summary>
public abstract class UIBase : BaseMono;
