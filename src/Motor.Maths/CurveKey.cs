namespace Motor.Maths;

/// <summary>A point of a curve with the slopes at which it comes in and goes out. An endless slope holds the value until the next key.</summary>
public record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);
