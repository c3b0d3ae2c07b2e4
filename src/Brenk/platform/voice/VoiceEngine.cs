using System.Collections.Concurrent;

namespace Brenk;

/// <summary>
/// Records, sends, fetches and plays voice messages. What takes long runs on other threads; how it ended is told from inside
/// <see cref="Poll"/>.
/// </summary>
sealed class VoiceEngine(AudioSource speaker)
{
    const float FullVolume = 600;

    readonly ConcurrentQueue<Action> mEnds = [];
    readonly HashSet<string> mFiles = [];       // that it has written
    readonly Lock mWriting = new();             // the same message may come twice at once
    VoiceServer? mServer;

    // One that is still read from its file, and the one that is heard.
    string mLoading = "", mPlaying = "";
    string mRecording = "";

    public Action<eVoiceCode, string, string> OnUploaded { get; set; } = (_, _, _) => { };
    public Action<eVoiceCode, string, string> OnDownloaded { get; set; } = (_, _, _) => { };
    public Action<eVoiceCode, string> OnPlayed { get; set; } = (_, _) => { };

    /// <summary>What was said in a recording, as soon as its file is there.</summary>
    public Action<eVoiceCode, string, string> OnSpeechToText { get; set; } = (_, _, _) => { };

    public void SetAppInfo(string appId, string appKey, string player) => mServer = new VoiceServer(appId, appKey, player);
    public void SetSpeakerVolume(int volume) => speaker.Volume = volume / FullVolume;

    public void Poll()
    {
        Recorder.Step();
        if (mPlaying != "" && !speaker.IsPlaying)
            EndPlaying(eVoiceCode.PlayDone);
        while (mEnds.TryDequeue(out var end))
            end();
    }

    public eVoiceCode StartRecording(string path)
    {
        mRecording = "";
        if (!Mp3.CanPack)
            return eVoiceCode.NoEncoder;
        if (!Recorder.Start())
            return eVoiceCode.NoMicrophone;

        mRecording = path;
        return eVoiceCode.Succ;
    }

    /// <summary>The recording becomes a file only if it will be sent.</summary>
    public void StopRecording(bool isSent)
    {
        var (path, samples) = (mRecording, Recorder.Stop());
        mRecording = "";
        if (path == "" || !isSent)
            return;

        mFiles.Add(path);
        Begin(() => Keep(path, samples), (code, text) => OnSpeechToText(code, text, path), eVoiceCode.SpeechToTextDone, eVoiceCode.BadFile);
    }

    static async Task<string> Keep(string path, short[] samples)
    {
        UtilFile.WriteFile(Mp3.Pack(samples), path);
        return await SpeechReader.Read(samples);
    }

    public void Upload(string path, int miliSeconds) =>
        Begin(async () => await mServer!.Upload(await File.ReadAllBytesAsync(path), miliSeconds), (code, name) => OnUploaded(code, path, name), eVoiceCode.UploadDone, eVoiceCode.NoServer);

    public void Download(string name, string path, int miliSeconds)
    {
        mFiles.Add(path);
        Begin(async () =>
        {
            var message = await mServer!.Download(name, miliSeconds);
            lock (mWriting)
                UtilFile.WriteFile(message, path);
            return path;
        }, (code, file) => OnDownloaded(code, file, name), eVoiceCode.DownloadDone, eVoiceCode.NoServer);
    }

    /// <summary>What was said stays on no disk when the game ends.</summary>
    public void Forget()
    {
        foreach (var file in mFiles.Where(File.Exists))
            UtilFile.DeleteFile(file);
        mFiles.Clear();
    }

    /// <summary>What played before is stopped.</summary>
    public void Play(string path)
    {
        StopPlay();
        mLoading = path;
        AudioClip? clip = null;
        Begin(() =>
        {
            clip = Mp3.Unpack(path);
            return Task.FromResult(path);
        }, (code, _) =>
        {
            if (mLoading != path)       // stopped meanwhile, or another one was asked for
                return;

            (mLoading, mPlaying) = ("", path);
            speaker.Clip = clip;
            speaker.Play();
            if (clip == null)
                EndPlaying(code);
        }, eVoiceCode.Succ, eVoiceCode.BadFile);
    }

    public void StopPlay()
    {
        mLoading = mPlaying = "";
        speaker.Stop();
    }

    void EndPlaying(eVoiceCode code)
    {
        var path = mPlaying;
        mPlaying = "";
        OnPlayed(code, path);
    }

    // Files, servers and what other players send can fail in any way.
    void Begin(Func<Task<string>> work, Action<eVoiceCode, string> end, eVoiceCode success, eVoiceCode failure) => Task.Run(async () =>
    {
        try
        {
            var result = await work();
            mEnds.Enqueue(() => end(success, result));
        }
        catch (Exception e)
        {
            Logger.LogWarning($"Voice message: {e.Message}");
            mEnds.Enqueue(() => end(failure, ""));
        }
    });
}
