/*
 * Turns the bytes of a wave file into a Sound with 16-bit samples. Read walks the chunks once and
 * keeps slices of the format and the data, in whichever order they come. Only then does it take
 * the numbers from the format and let Samples choose a conversion, which Each applies sample by
 * sample unless the data is 16-bit already.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Motor;

/// <summary>Reads sounds that are stored as plain samples (.wav).</summary>
internal static class WaveFile
{
    const int WholeNumbers = 1, Floats = 3, Extended = 0xFFFE;

    public static Sound Read(byte[] bytes)
    {
        ReadOnlySpan<byte> format = default, data = default;
        for (var at = 12; at + 8 <= bytes.Length;)
        {
            // Cut to what is left of the file, so a data chunk that claims too much still gives
            // what is there.
            var length = Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(bytes.AsSpan(at + 4)), (uint)(bytes.Length - at - 8));
            var chunk = bytes.AsSpan(at + 8, (int)length);
            if (bytes.AsSpan(at, 4).SequenceEqual("fmt "u8))
                format = chunk;
            else if (bytes.AsSpan(at, 4).SequenceEqual("data"u8))
                data = chunk;
            // Chunks of odd length are followed by a filler byte: a length of 5 moves on by 14.
            at += 8 + (int)length + (int)(length & 1);
        }

        // A missing format chunk ends here too, as its slice is empty.
        if (format.Length < 16)
            throw new InvalidDataException("it does not say how it is stored");

        int kind = Number(format, 0), channels = Number(format, 2), bits = Number(format, 14);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        // The extended form keeps the real kind in the two bytes at 24.
        if (kind == Extended && format.Length > 25)
            kind = Number(format, 24);
        // Sound divides by both to get its length.
        if (channels == 0 || rate <= 0)
            throw new InvalidDataException("it has no channels");

        return new Sound(rate, channels, Samples(data, kind, bits));
    }

    static int Number(ReadOnlySpan<byte> bytes, int at) => BinaryPrimitives.ReadUInt16LittleEndian(bytes[at..]);

    static short[] Samples(ReadOnlySpan<byte> data, int kind, int bits)
    {
        switch (kind, bits)
        {
            case (WholeNumbers, 16):
                return MemoryMarshal.Cast<byte, short>(data).ToArray();
            case (WholeNumbers, 8):
                // Bytes are unsigned with silence at 128: 0 becomes -32768 and 255 becomes 32512.
                return Each(data, 1, static sample => (short)((sample[0] - 128) << 8));
            case (WholeNumbers, 24):
                // Keeps the upper two of three bytes.
                return Each(data, 3, static sample => BinaryPrimitives.ReadInt16LittleEndian(sample[1..]));
            case (WholeNumbers, 32):
                return Each(data, 4, static sample => BinaryPrimitives.ReadInt16LittleEndian(sample[2..]));
            case (Floats, 32):
                return Each(data, 4, static sample => (short)(Math.Clamp(BinaryPrimitives.ReadSingleLittleEndian(sample), -1, 1) * short.MaxValue));
            default:
                throw new NotSupportedException($"samples of kind {kind} with {bits} bits are not read");
        }
    }

    static short[] Each(ReadOnlySpan<byte> data, int size, Func<ReadOnlySpan<byte>, short> read)
    {
        // An incomplete sample at the end is dropped: 10 bytes of size 3 give 3 samples.
        var samples = new short[data.Length / size];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = read(data.Slice(i * size, size));
        return samples;
    }
}
