namespace Motor;

public enum MaskStep
{
    Test,
    Enter,
    Leave
}
