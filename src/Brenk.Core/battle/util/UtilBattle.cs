namespace Brenk;

/// <summary>Small things that every part of a battle needs.</summary>
public static partial class UtilBattle
{
    /// <summary>The dice of the rules.</summary>
    public static PRandom Random { get; } = new();

    /// <summary>Whether guests walk lanes, or generals fight.</summary>
    public static bool IsPVE { get; internal set; }

    /// <summary>No skill is being shown off, so the guide may put what it had lit up back to its place.</summary>
    public static bool IsBattleNotChangeLayer { get; set; } = true;

    /// <summary>Frames for seconds, the nearest number, halves to the even one. What is too long for a battle lasts as long as there can be.</summary>
    public static int GetFrameByTime(float time) => (int)MathF.Round(ConstApp.BattleFrame * time);

    public static float GetSecondsByFrame(int frame) => frame / 30f;

    /// <summary>Whole seconds, begun ones counted.</summary>
    public static int GetSecondsByFrameCount(int frameCount) => (int)MathF.Ceiling(frameCount / 30f);

    /// <summary>125 seconds are "02:05".</summary>
    public static string Seconds2TimeFormat(int seconds) => $"{seconds / 60:d2}:{seconds % 60:d2}";

    /// <summary>The nearest whole number, halves to the even one. What is beyond an int is as much as there can be.</summary>
    public static int MathFloor(float v) => (int)MathF.Round(v);
    public static int MathFloor(double v) => MathFloor((float)v);

    public static bool IsNaN(Vector3 vec) => float.IsNaN(vec.X) || float.IsNaN(vec.Y) || float.IsNaN(vec.Z);
    public static bool IsMoveOutScreen(Vector3 pos) => MathF.Abs(pos.X) > 50 || MathF.Abs(pos.Z) > 40;

    /// <summary>About how long a flight is that goes so far and so high.</summary>
    public static float GetEllipseC(float a, float b) => MathF.PI * MathF.Min(a, b) + 2 * MathF.Abs(a - b);

    /// <summary>How high a flight may go that is to be about as long as it is far.</summary>
    public static float GetEllipseB(float a) => 2 * a / 2.1415927f;
}
