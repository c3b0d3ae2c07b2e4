using System.Text;

namespace Motor;

public sealed class TextAsset : EngineObject
{
    string? text;

    internal TextAsset(string name, byte[] bytes)
    {
        Name = name;
        Bytes = bytes;
    }

    public byte[] Bytes { get; }
    public string Text => text ??= Encoding.UTF8.GetString(WithoutMark(Bytes).Span);

    /// <summary>Some editors begin a text with three bytes that do not belong to it.</summary>
    internal static ReadOnlyMemory<byte> WithoutMark(byte[] bytes) => bytes.AsMemory(bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? 3 : 0);
}
