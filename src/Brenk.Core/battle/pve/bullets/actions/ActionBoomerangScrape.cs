namespace Brenk;

/// <summary>Sweeps out and back.</summary>
public sealed class ActionBoomerangScrape : ActionScrapeEnemy;
