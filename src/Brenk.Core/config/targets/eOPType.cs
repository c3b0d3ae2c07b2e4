namespace Brenk;

/// <summary>How two numbers are compared.</summary>
public enum eOPType
{
    Greater,
    Less,
    GreaterOrEqual,
    LessOrEqual,
    Equals,
    NotEqual,
}
