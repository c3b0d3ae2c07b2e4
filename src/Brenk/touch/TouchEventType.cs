namespace Brenk;

/// <summary>What fingers do, by the numbers that layers and scripts know.</summary>
public static class TouchEventType
{
    public const int None = 0;
    public const int Tap = 1;
    public const int TouchStart = 2;
    public const int Swipe = 3;
    public const int SwipeBegin = 4;
    public const int SwipeEnd = 5;
    public const int Drag = 6;
    public const int DragBegin = 7;
    public const int DragEnd = 8;
    public const int PinchBegin = 9;
    public const int PinchIn = 10;
    public const int PinchOut = 11;
    public const int PinchEnd = 12;
    public const int TouchEnd = 13;
    public const int TouchUI = 14;

    /// <summary>A finger on its way, whether it holds something or not.</summary>
    public static readonly int[] Moves = [SwipeBegin, Swipe, SwipeEnd, DragBegin, Drag, DragEnd];
}
