namespace Motor;

public static class Clock
{
    public static int Frame => throw new NotImplementedException();
    public static float Delta => throw new NotImplementedException();
    public static float Game => throw new NotImplementedException();
    public static float RealDelta => throw new NotImplementedException();
    public static float Real => throw new NotImplementedException();
    public static float Scale { get; set; } = 1;
    public static int TargetRate { get; set; }
    public const float FixedStep = 0.02f;
    public static int FixedSteps => throw new NotImplementedException();
    public static DateTime Local => throw new NotImplementedException();
    public static DateTime Utc => throw new NotImplementedException();
}
