namespace Motor;

/// <summary>Records what the player says. The microphone is open only meanwhile.</summary>
public static class Recorder
{
    public const int Rate = 16000;
    const int MostSeconds = 60;

    static readonly short[] block = new short[Rate / 10];
    static readonly List<short> samples = [];

    public static bool IsOn { get; private set; }

    /// <summary>How loud it has just been, 0 to 1.</summary>
    public static float Level { get; private set; }

    /// <summary>False: there is no microphone.</summary>
    public static bool Start()
    {
        samples.Clear();
        return IsOn = IsOn || Engine.Backend.Microphone.Open();
    }

    /// <summary>To be called in every frame. After a minute nothing more is heard.</summary>
    public static void Step()
    {
        while (IsOn && Engine.Backend.Microphone.Read(block) is > 0 and var count)
        {
            var heard = block.AsSpan(0, count);
            var loudest = 0;
            foreach (var sample in heard)
                loudest = Math.Max(loudest, Math.Abs((int)sample));
            Level = loudest / 32768f;
            samples.AddRange(heard);
            if (samples.Count >= MostSeconds * Rate)
                Close();
        }
    }

    /// <summary>Gives all that was heard.</summary>
    public static short[] Stop()
    {
        Step();
        Close();
        short[] all = [.. samples];
        samples.Clear();
        return all;
    }

    internal static void Reset()
    {
        Close();
        samples.Clear();
    }

    static void Close()
    {
        if (IsOn)
            Engine.Backend.Microphone.Close();
        (IsOn, Level) = (false, 0);
    }
}
