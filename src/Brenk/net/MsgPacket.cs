using System.Buffers.Binary;
using System.Text;

namespace Brenk;

/// <summary>
/// A message between the game and its server, or a notice about their line. What has come is written into the same record
/// again and again: whoever keeps something of it copies that.
/// </summary>
/// <remarks>
/// On the line, lowest byte first: 4 bytes how many follow; 8 the player; 2 code1; 2 code2; 2 the number that an answer
/// repeats; 4 the connection; 4 code4; 8 code5; 2 the length of the type's name; the name; the rest is the scripts' own.
/// </remarks>
[Lua]
public sealed class MsgPacket
{
    public const int Message = 0, Connected = 1, Disconnected = 2;

    /// <summary>Bytes between the length, which stands first, and the type's name.</summary>
    internal const int HeadSize = 32;

    internal const int LengthSize = 4;

    /// <summary>0: a message; 1: the line stands; 2: it does not, or no longer.</summary>
    public int type { get; set; }

    public ushort code1 { get; set; }
    public string typeName { get; set; } = "";

    /// <summary>What the scripts have written; only they understand it.</summary>
    public byte[] GetMessage() => message;

    // Who the server thinks we are, and the number that its answer will carry.
    internal ulong pid { get; set; }
    internal uint connectId { get; set; }
    internal ushort code3 { get; set; }
    internal byte[] message { get; set; } = [];

    /// <summary>Bytes that follow the length in what has come.</summary>
    internal uint len { get; private set; }

    internal void SerializeTo(BufferQueue queue)
    {
        var name = Encoding.UTF8.GetBytes(typeName);
        var length = HeadSize + name.Length + message.Length;
        if (name.Length > ushort.MaxValue || length > Settings.MaxNetMessage)
            throw new ArgumentException($"The message {typeName} is too long: {length} bytes.");

        Span<byte> head = stackalloc byte[LengthSize + HeadSize];
        head.Clear();
        BinaryPrimitives.WriteInt32LittleEndian(head, length);
        BinaryPrimitives.WriteUInt64LittleEndian(head[4..], pid);
        BinaryPrimitives.WriteUInt16LittleEndian(head[16..], code3);
        BinaryPrimitives.WriteUInt32LittleEndian(head[18..], connectId);
        BinaryPrimitives.WriteUInt16LittleEndian(head[34..], (ushort)name.Length);
        queue.Write(head);
        queue.Write(name);
        queue.Write(message);
    }

    /// <summary>Takes the next message out of the queue. False: it has not come whole yet.</summary>
    internal bool TakeFrom(BufferQueue queue)
    {
        if (queue.Length < LengthSize)
            return false;

        var length = BinaryPrimitives.ReadUInt32LittleEndian(queue.Bytes);
        if (length < HeadSize || length > Settings.MaxNetMessage)
            throw new InvalidDataException($"A message cannot have {length} bytes.");
        if (queue.Length < LengthSize + (int)length)
            return false;

        Read(queue.Bytes.Slice(LengthSize, (int)length));
        queue.Remove(LengthSize + (int)length);
        return true;
    }

    void Read(ReadOnlySpan<byte> bytes)
    {
        type = Message;
        len = (uint)bytes.Length;
        pid = BinaryPrimitives.ReadUInt64LittleEndian(bytes);
        code1 = BinaryPrimitives.ReadUInt16LittleEndian(bytes[8..]);
        code3 = BinaryPrimitives.ReadUInt16LittleEndian(bytes[12..]);
        connectId = BinaryPrimitives.ReadUInt32LittleEndian(bytes[14..]);
        var end = HeadSize + BinaryPrimitives.ReadUInt16LittleEndian(bytes[30..]);
        if (end > bytes.Length)
            throw new InvalidDataException("A message's name is longer than the message.");

        typeName = TypeNames.Read(bytes[HeadSize..end]);
        message = bytes[end..].ToArray();
    }

    /// <summary>The type's name in a message that was written before; empty when it is damaged.</summary>
    internal static string NameIn(ReadOnlySpan<byte> frame)
    {
        const int nameAt = LengthSize + HeadSize;
        if (frame.Length < nameAt)
            return "";

        var length = BinaryPrimitives.ReadUInt16LittleEndian(frame[(nameAt - sizeof(ushort))..]);
        return nameAt + length <= frame.Length ? TypeNames.Read(frame.Slice(nameAt, length)) : "";
    }
}
