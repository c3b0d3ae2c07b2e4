/*
 * Engine.Start reads null Layers as the single layer Default, null Components as none.
 */
using System.Reflection;

namespace Motor;

public sealed record EngineOptions(string Content = "", string Data = "", string FirstScene = "", string[]? Layers = null, Assembly[]? Components = null, bool FixedFonts = false);
