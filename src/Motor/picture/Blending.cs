/*
 * How a draw item mixes with the picture; neighbours with different values never share a draw
 * call.
 */
namespace Motor;

public enum Blending
{
    Solid,
    Alpha,
    Add
}
