/*
 * None comes first, so a field left unset has it.
 */
namespace Motor;

public enum FillWay
{
    None,
    Horizontal,
    Vertical,
    Radial
}
