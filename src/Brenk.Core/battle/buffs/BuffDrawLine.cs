namespace Brenk;

/// <summary>A line between whoever has this buff and whoever gave it.</summary>
public sealed class BuffDrawLine(int duration, int startTime, int interval, eMathType mathType, float value, int attriType, int configId)
    : BuffBase(duration, startTime, interval, mathType, value, attriType, configId);
