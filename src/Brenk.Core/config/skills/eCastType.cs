namespace Brenk;

/// <summary>How a trick is aimed.</summary>
public enum eCastType
{
    ReselectTarget = 0,     // at whom its target chooses
    CurSelectPos = 1,       // the player points at a place
    CurSelectedTarget = 2,  // the player points at a guest
    OnlySelf = 3,           // for its owner
    SelfAOE = 4,            // all around its owner
    ScrapeByDirection = 5,  // the player draws a line from its owner
    HorizontalScrape = 6,   // the player chooses how far up the field it sweeps
    EightDirByPoint = 7,    // the player points at the place from which it goes eight ways
    SelectTower = 8,        // the player points at another helper
    FanSplit = 9,           // the player turns a fan of five lines
}
