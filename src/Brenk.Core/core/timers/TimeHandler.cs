namespace Brenk;

/// <summary>What a timer calls, with the value it was given.</summary>
[Lua]
public delegate void TimeHandler(object? data);
