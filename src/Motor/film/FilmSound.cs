using NVorbis;
using NVorbis.Contracts;
using IPacketProvider = NVorbis.Contracts.IPacketProvider;

namespace Motor;

/// <summary>Unpacks a film's sound, far faster than it is heard.</summary>
internal sealed class FilmSound : IPacketProvider
{
    const int HeadParts = 3, Block = 4096, MostChannels = 2, MostRate = 48000;
    const float Rest = 0.5f;        // what may sound on after the last part's beginning

    // In place of the film's comments: the decoder would take as much memory as they ask for.
    static readonly byte[] NoComments = [3, .. "vorbis"u8, 0, 0, 0, 0, 0, 0, 0, 0, 1];

    readonly Queue<byte[]> packets;
    readonly StreamDecoder decoder;
    readonly short[] samples;

    FilmSound(Film film)
    {
        packets = new Queue<byte[]>([.. Split(film.SoundHead), .. film.Sounds.Select(part => part.Data)]);
        decoder = new StreamDecoder(this);
        if (decoder.Channels > MostChannels || decoder.SampleRate > MostRate)
            throw new InvalidDataException("its sound has too many channels or samples");

        samples = new short[(int)((film.Sounds[^1].At + Rest) * decoder.SampleRate) * decoder.Channels];
        Clip = new AudioClip("film", new Sound(decoder.SampleRate, decoder.Channels, samples));
    }

    /// <summary>Silence where it is not unpacked yet.</summary>
    public AudioClip Clip { get; }

    public bool CanSeek => false;
    public int StreamSerial => 0;

    /// <summary>Null when the film is silent, or its sound is damaged.</summary>
    public static FilmSound? Open(Film film, string path)
    {
        if (film.Sounds.Count == 0)
            return null;

        try
        {
            return new FilmSound(film);
        }
        catch (Exception e)     // the decoder fails in many ways on damaged bytes
        {
            Log.Warn($"The film {path} stays silent: {e.Message}");
            return null;
        }
    }

    /// <summary>Goes on to the end; for another thread.</summary>
    public void Unpack(string path)
    {
        try
        {
            var part = new float[Block * decoder.Channels];
            for (int at = 0, read; at < samples.Length && (read = decoder.Read(part, 0, part.Length)) > 0; at += read)
            {
                for (var i = 0; i < Math.Min(read, samples.Length - at); i++)
                    samples[at + i] = (short)(part[i] * short.MaxValue);
            }
        }
        catch (Exception e)
        {
            Log.Warn($"The sound of the film {path} ends too soon: {e.Message}");
        }
    }

    public IPacket GetNextPacket() => packets.TryDequeue(out var packet) ? new Packet(packet) : null!;
    public IPacket PeekNextPacket() => packets.TryPeek(out var packet) ? new Packet(packet) : null!;
    public long SeekTo(long granulePos, int preRoll, GetPacketGranuleCount getPacketGranuleCount) => throw new NotSupportedException();
    public long GetGranuleCount() => 0;

    // The head holds three packets; the lengths of the first two stand before them, in bytes that are added up.
    static byte[][] Split(byte[] head)
    {
        if (head.Length == 0 || head[0] != HeadParts - 1)
            throw new InvalidDataException("its sound has no head");

        var at = 1;
        var first = ReadLength(head, ref at);
        var second = ReadLength(head, ref at);
        return [head[at..(at + first)], NoComments, head[(at + first + second)..]];
    }

    static int ReadLength(byte[] head, ref int at)
    {
        var length = 0;
        while (head[at] == byte.MaxValue)
            length += head[at++];
        return length + head[at++];
    }

    sealed class Packet(byte[] bytes) : DataPacket
    {
        int next;

        protected override int TotalBits => bytes.Length * 8;
        protected override int ReadNextByte() => next < bytes.Length ? bytes[next++] : -1;

        public override void Reset()
        {
            next = 0;
            base.Reset();
        }
    }
}
