/*
 * Holds four engine figures as one immutable value, compared by content.
 */
namespace Motor;

public readonly record struct EngineStats(int Objects, long TextureBytes, int DrawCalls, float FramesPerSecond);
