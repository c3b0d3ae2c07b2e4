/*
 * Free is the default, with which ContentFitter leaves an axis alone.
 */
namespace Motor;

public enum Fit
{
    Free,
    Min,
    Preferred
}
