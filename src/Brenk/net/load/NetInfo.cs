namespace Brenk;

/// <summary>How many messages of one type there were, and their bytes together.</summary>
sealed class NetInfo(string typeName)
{
    public string TypeName => typeName;
    public uint Length { get; set; }
    public int SendCount { get; set; }
    public int RecvCount { get; set; }
}
