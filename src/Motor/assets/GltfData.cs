/*
 * Decodes the number lists of a glTF model from its JSON description and its binary chunk. Floats
 * and Integers both go through Open, which follows accessor to buffer view to bytes and checks the
 * bounds, and then pick out single numbers with Number. The static helpers regroup the flat arrays
 * into vectors, turns, colours and matrices. Only places in a picture are converted here;
 * mirroring is left to GltfFile.
 */
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Motor;

/// <summary>The lists of numbers in a model file, which stand in many widths and orders.</summary>
internal sealed class GltfData(JsonElement json, ReadOnlyMemory<byte> bytes)
{
    const int Byte = 5120, UnsignedByte = 5121, Short = 5122, UnsignedShort = 5123, UnsignedInt = 5125, Float = 5126;

    /// <summary>All numbers of a list; width tells how many belong together.</summary>
    public float[] Floats(int accessor, out int width)
    {
        var (list, type, rows, stride, count) = Open(accessor, out width);
        var isShare = list.TryGetProperty("normalized", out var normalized) && normalized.GetBoolean();
        var values = new float[count * width];
        // Floats without gaps between rows are copied in one go; other layouts are read number by
        // number below.
        if (type == Float && stride == 4 * width)
        {
            MemoryMarshal.Cast<byte, float>(rows.Span)[..values.Length].CopyTo(values);
            return values;
        }

        // i / width is the row and i % width the place in it. With width 3, stride 16 and floats,
        // number 4 lies at 1 * 16 + 1 * 4 = 20. Normalized integers are divided by their type's
        // largest value, so an unsigned byte of 255 becomes 1.
        for (var i = 0; i < values.Length; i++)
            values[i] = (float)Number(rows.Span, type, i / width * stride + i % width * Size(type)) / (isShare ? Largest(type) : 1);
        return values;
    }

    public int[] Integers(int accessor)
    {
        var (_, type, rows, stride, count) = Open(accessor, out var width);
        var values = new int[count * width];
        for (var i = 0; i < values.Length; i++)
            values[i] = (int)Number(rows.Span, type, i / width * stride + i % width * Size(type));
        return values;
    }

    /// <summary>
    /// Cast drops numbers left over at the end, so callers that need whole groups must compare
    /// counts themselves.
    /// </summary>
    public static Vector3[] Vectors(float[] numbers) => MemoryMarshal.Cast<float, Vector3>(numbers).ToArray();
    public static Quaternion[] Turns(float[] numbers) => MemoryMarshal.Cast<float, Quaternion>(numbers).ToArray();

    /// <summary>Places in a picture, which the file counts from above.</summary>
    public static Vector2[] Places(float[] numbers) => Array.ConvertAll(MemoryMarshal.Cast<float, Vector2>(numbers).ToArray(), uv => uv with { Y = 1 - uv.Y });

    /// <summary>A colour without a fourth value is matt.</summary>
    public static Color32[] Colors(float[] numbers, int channels)
    {
        var colors = new Color32[numbers.Length / channels];
        for (var i = 0; i < colors.Length; i++)
        {
            var from = i * channels;
            colors[i] = new Color32(Channel(numbers[from]), Channel(numbers[from + 1]), Channel(numbers[from + 2]), channels > 3 ? Channel(numbers[from + 3]) : (byte)128);
        }

        return colors;
    }

    /// <summary>
    /// No transposing is needed: glTF stores columns for column vectors, Matrix4x4 stores rows for
    /// row vectors, and both put the translation in numbers 12 to 14. Fewer than 16 numbers throw.
    /// </summary>
    public static Matrix4x4 Matrix(ReadOnlySpan<float> numbers) => MemoryMarshal.Read<Matrix4x4>(MemoryMarshal.AsBytes(numbers));

    static byte Channel(float value) => (byte)MathF.Round(Math.Clamp(value, 0, 1) * 255);

    (JsonElement List, int Type, ReadOnlyMemory<byte> Rows, int Stride, int Count) Open(int accessor, out int width)
    {
        var list = json.GetProperty("accessors")[accessor];
        if (!list.TryGetProperty("bufferView", out var viewNumber) || list.TryGetProperty("sparse", out _))
            throw new NotSupportedException("it has sparse lists, which the game does not read");

        var view = json.GetProperty("bufferViews")[viewNumber.GetInt32()];
        if (view.GetProperty("buffer").GetInt32() != 0 || json.GetProperty("buffers")[0].TryGetProperty("uri", out _))
            throw new NotSupportedException("its data lies in another file");

        var type = list.GetProperty("componentType").GetInt32();
        width = list.GetProperty("type").GetString() switch { "SCALAR" => 1, "VEC2" => 2, "VEC3" => 3, "VEC4" => 4, "MAT4" => 16, var other => throw new NotSupportedException($"it has lists of {other}") };
        var start = Offset(view) + Offset(list);
        // What remains of the view from the start of this list, since several lists may share one
        // view.
        var length = view.GetProperty("byteLength").GetInt32() - Offset(list);
        var stride = view.TryGetProperty("byteStride", out var apart) ? apart.GetInt32() : width * Size(type);
        var count = list.GetProperty("count").GetInt32();
        // The last row needs no padding after it. Three rows of three floats with stride 16 need
        // 16 + 16 + 12 = 44 bytes, not 48. The product is taken as long so that a huge count
        // cannot overflow and pass.
        if (count < 0 || stride < width * Size(type) || (long)count * stride > length + stride - width * Size(type))
            throw new InvalidDataException("a list is longer than its data");

        return (list, type, bytes.Slice(start, length), stride, count);
    }

    static int Offset(JsonElement json) => json.TryGetProperty("byteOffset", out var offset) ? offset.GetInt32() : 0;

    /// <summary>
    /// An unknown type counts as 4 bytes here and is refused by Number once a value is read.
    /// </summary>
    static int Size(int type) => type switch { Byte or UnsignedByte => 1, Short or UnsignedShort => 2, _ => 4 };

    static float Largest(int type) => type switch { Byte => sbyte.MaxValue, UnsignedByte => byte.MaxValue, Short => short.MaxValue, UnsignedShort => ushort.MaxValue, _ => 1 };

    static double Number(ReadOnlySpan<byte> bytes, int type, int at) => type switch
    {
        Byte => (sbyte)bytes[at],
        UnsignedByte => bytes[at],
        Short => MemoryMarshal.Read<short>(bytes[at..]),
        UnsignedShort => MemoryMarshal.Read<ushort>(bytes[at..]),
        UnsignedInt => MemoryMarshal.Read<uint>(bytes[at..]),
        Float => MemoryMarshal.Read<float>(bytes[at..]),
        _ => throw new NotSupportedException($"it has numbers of the unknown type {type}")
    };
}
