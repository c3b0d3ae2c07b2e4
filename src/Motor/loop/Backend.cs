/*
 * Engine.Start keeps it until Stop; its presence is what makes IsRunning true.
 */
namespace Motor;

public sealed record Backend(IWindow Window, IDrawing Drawing, ISound Sound, IInput Input, IMicrophone Microphone);
