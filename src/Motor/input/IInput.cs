/*
 * Engine.Step has Read fill the frame that Pointers.Step then hands round and clears.
 */
namespace Motor;

public interface IInput
{
    void Read(InputFrame frame);
}
