namespace Motor;

public enum WrapMode
{
    Default,
    Once,
    Loop
}
