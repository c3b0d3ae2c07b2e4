namespace Brenk;

/// <summary>Sweeps in circles.</summary>
public sealed class ActionSpinningBall : ActionScrapeEnemy;
