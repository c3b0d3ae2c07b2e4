using System.Buffers.Binary;
using NEbml.Core;

namespace Motor;

/// <summary>What a WebM file holds, still packed: pictures (VP8 or VP9) and sound (Vorbis).</summary>
internal sealed class Film
{
    const int LargestSide = 2048, MostSeconds = 1200, Deepest = 8;
    const int BlockHead = 3, Laced = 6;     // bytes between a block's track and its data, and bits of its flags

    readonly EbmlReader reader;
    readonly int size;
    double tick = 1e-3;                     // seconds of a time unit
    long clusterTime;
    int pictureTrack, soundTrack;           // 0: none yet

    // Of the track that is being read.
    int track;
    string codec = "";
    byte[] codecHead = [];

    Film(byte[] file)
    {
        size = file.Length;
        reader = new EbmlReader(new MemoryStream(file, writable: false));
        try
        {
            Read(depth: 0);
        }
        catch (Exception) when (Pictures.Count > 0)     // damaged files fail in many ways
        {
            IsDamaged = true;
        }

        if (Pictures.Count == 0)
            throw new InvalidDataException("it holds no pictures that can be shown");
    }

    public int Width { get; private set; }
    public int Height { get; private set; }
    public bool IsVp9 { get; private set; }
    public List<FilmPart> Pictures { get; } = [];
    public List<FilmPart> Sounds { get; } = [];

    /// <summary>What the decoder of the sound has to know first.</summary>
    public byte[] SoundHead { get; private set; } = [];

    /// <summary>In seconds.</summary>
    public float Length => MathF.Max(Pictures[^1].At, Sounds.Count > 0 ? Sounds[^1].At : 0);

    /// <summary>Only its beginning could be read.</summary>
    public bool IsDamaged { get; private set; }

    /// <summary>Throws when it is no film.</summary>
    public static Film Read(byte[] file) => new(file);

    void Read(int depth)
    {
        if (depth > Deepest)
            throw new InvalidDataException("it is nested too deeply");

        while (reader.ReadNext())
        {
            switch ((uint)reader.ElementId.EncodedValue)
            {
                case 0x18538067 or 0x1549A966 or 0x1654AE6B or 0xE0 or 0x1F43B675 or 0xA0:     // Segment, Info, Tracks, Video, Cluster, BlockGroup
                    ReadInside(depth);
                    break;
                case 0xAE:              // TrackEntry
                    (track, codec, codecHead) = (0, "", []);
                    ReadInside(depth);
                    TakeTrack();
                    break;
                case 0x2AD7B1: tick = reader.ReadUInt() * 1e-9; break;
                case 0xD7: track = (int)reader.ReadUInt(); break;
                case 0x86: codec = reader.ReadAscii(); break;
                case 0x63A2: codecHead = ReadBytes(); break;
                case 0xB0: Width = (int)reader.ReadUInt(); break;
                case 0xBA: Height = (int)reader.ReadUInt(); break;
                case 0xE7: clusterTime = (long)reader.ReadUInt(); break;
                case 0xA3 or 0xA1: TakeBlock(ReadBytes()); break;
            }
        }
    }

    void ReadInside(int depth)
    {
        reader.EnterContainer();
        Read(depth + 1);
        reader.LeaveContainer();
    }

    // As long as the file says, but never longer than the file.
    byte[] ReadBytes()
    {
        if (reader.ElementSize > size)
            throw new InvalidDataException("a part of it is longer than all of it");

        var bytes = new byte[(int)reader.ElementSize];
        if (reader.ReadBinary(bytes, 0, bytes.Length) < bytes.Length)
            throw new EndOfStreamException();
        return bytes;
    }

    void TakeTrack()
    {
        if (codec is "V_VP8" or "V_VP9" && pictureTrack == 0)
        {
            if (Width is < 1 or > LargestSide || Height is < 1 or > LargestSide)
                throw new InvalidDataException($"pictures of {Width} x {Height} cannot be shown");
            (pictureTrack, IsVp9) = (track, codec == "V_VP9");
        }
        else if (codec == "A_VORBIS" && soundTrack == 0)
        {
            (soundTrack, SoundHead) = (track, codecHead);
        }
    }

    void TakeBlock(byte[] block)
    {
        // Numbers of tracks above 127 take more bytes; no film has so many.
        var number = block[0] & 0x7F;
        var parts = number == pictureTrack ? Pictures : number == soundTrack ? Sounds : null;
        if (parts == null)
            return;

        var at = (clusterTime + BinaryPrimitives.ReadInt16BigEndian(block.AsSpan(1))) * tick;
        if ((block[BlockHead] & Laced) != 0 || !(at is >= 0 and < MostSeconds))
            throw new InvalidDataException("its parts are not stored as they should be");

        parts.Add(new FilmPart((float)at, block[(BlockHead + 1)..]));
    }
}
