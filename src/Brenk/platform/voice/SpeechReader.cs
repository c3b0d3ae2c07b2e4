using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text;
using Whisper.net;

namespace Brenk;

/// <summary>
/// Writes down what was said, if the player has brought a model for it. A damaged model ends the process that reads it, so
/// that is one of its own: this program, started with <see cref="Argument"/>.
/// </summary>
public static class SpeechReader
{
    public const string Argument = "--read-speech";
    const int MostSeconds = 60, MostThreads = 4;
    const int NoLibrary = 3;        // what that process ends with

    // The setting that lets its threads sleep while they wait for each other. Turning in circles takes twenty times as long on a busy machine.
    const string ThreadsWait = "OMP_WAIT_POLICY";

    static bool mIsTold;

    /// <summary>The program that reads.</summary>
    internal static string? Program { get; set; } = Environment.ProcessPath;

    /// <summary>Where a model belongs, "ggml-base.bin".</summary>
    internal static string Folder => Folders.PersistentData + "/speech";

    /// <summary>Empty when nobody can tell.</summary>
    internal static async Task<string> Read(short[] samples)
    {
        var model = Directory.Exists(Folder) ? Directory.EnumerateFiles(Folder, "*.bin").FirstOrDefault() : null;
        if (model == null)
        {
            if (!mIsTold)
                Logger.LogInfo($"Voice messages get no text: there is no speech model (ggml-*.bin) in {Folder}");
            mIsTold = true;
            return "";
        }

        try
        {
            return await Ask(model, samples);
        }
        catch (Exception e)     // the message goes without its text
        {
            Logger.LogWarning($"{model} wrote nothing down: {e.Message}");
            return "";
        }
    }

    static async Task<string> Ask(string model, short[] samples)
    {
        var start = new ProcessStartInfo(Program!, [Argument, model])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true, StandardOutputEncoding = Encoding.UTF8,
            Environment = { ["GGML_NO_BACKTRACE"] = "1", [ThreadsWait] = "PASSIVE" },
        };
        using var process = Process.Start(start)!;
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(MostSeconds));
        try
        {
            process.ErrorDataReceived += (_, _) => { };     // it tells much
            process.BeginErrorReadLine();
            var text = process.StandardOutput.ReadToEndAsync(patience.Token);
            await process.StandardInput.BaseStream.WriteAsync(MemoryMarshal.AsBytes(samples.AsSpan()).ToArray(), patience.Token);
            process.StandardInput.Close();
            await process.WaitForExitAsync(patience.Token);
            return process.ExitCode switch
            {
                0 => (await text).Trim(),
                NoLibrary => throw new DllNotFoundException("the speech library is missing, or the package libgomp1 that it needs"),
                var code => throw new InvalidDataException($"it ended with {code}"),
            };
        }
        finally
        {
            if (!process.HasExited)
                process.Kill();
        }
    }

    /// <summary>What that process does: samples come in, text goes out.</summary>
    public static int Run(string model)
    {
        // Whoever asked may be gone.
        using var patience = new System.Threading.Timer(_ => Environment.Exit(1), null, TimeSpan.FromSeconds(MostSeconds), Timeout.InfiniteTimeSpan);
        using var heard = new MemoryStream();
        using (var input = Console.OpenStandardInput())
            input.CopyTo(heard);
        var samples = Array.ConvertAll(MemoryMarshal.Cast<byte, short>(heard.GetBuffer().AsSpan(0, (int)heard.Length)).ToArray(), sample => sample / 32768f);

        if (!HasLibrary())
            return NoLibrary;

        using var factory = WhisperFactory.FromPath(model);
        using var output = new StreamWriter(Console.OpenStandardOutput(), new UTF8Encoding(false));
        using var reader = factory.CreateBuilder().WithLanguageDetection().WithThreads(Math.Min(MostThreads, Environment.ProcessorCount))
            .WithSegmentEventHandler(part => output.Write(part.Text)).Build();
        reader.Process(samples);
        return 0;
    }

    static bool HasLibrary()
    {
        try
        {
            WhisperFactory.GetRuntimeInfo();
            return true;
        }
        catch (Exception)       // it has no kind of its own
        {
            return false;
        }
    }
}
