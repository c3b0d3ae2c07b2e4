namespace Brenk;

/// <summary>What an answer is read as.</summary>
public enum eHttpResultType
{
    String,
    Byte,
}
