namespace Brenk;

/// <summary>True: nobody else shall hear of it.</summary>
public delegate bool EventCall(Gesture gesture);
