/*
 * Picks a shader's default blending, depth use and queue.
 */
namespace Motor;

public enum ShaderFamily
{
    Model,
    Effect,
    UI,
    Text
}
