namespace Motor;

/// <summary>Shows a film, picture and sound in step. Whoever wants to see it puts its picture somewhere.</summary>
public sealed class VideoPlayer : Behaviour
{
    const float MostApart = 0.08f;

    FilmReel? reel;
    bool hasStarted, isOver;
    int voice;
    float second;

    /// <summary>Tells what happened: the numbers of <see cref="VideoEvent"/>, and why when it is an error.</summary>
    public Action<VideoEvent, int>? Happened { get; set; }

    /// <summary>Of the sound, for the next film.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>After the end the last one stays, until it is closed.</summary>
    public Texture? Picture { get; private set; }

    /// <summary>How far the sound is ahead of the picture, in seconds; 0 when nothing is heard.</summary>
    internal float SoundAhead => Engine.Backend.Sound.Taken(voice) is >= 0 and var heard ? heard - second : 0;

    /// <summary>Plays as soon as it can. What played before is closed.</summary>
    public void Open(string path)
    {
        Close();
        reel = new FilmReel(path);
    }

    public void Close()
    {
        if (reel == null)
            return;

        Stop();
        Happened?.Invoke(VideoEvent.Closing, 0);
    }

    void Stop()
    {
        reel?.Close();
        Engine.Backend.Sound.Stop(voice);
        Picture?.Destroy();
        (reel, Picture, hasStarted, isOver, second, voice) = (null, null, false, false, 0, 0);
    }

    protected override void Update(float seconds)
    {
        if (reel == null || isOver)
            return;

        if (hasStarted)
            GoOn(reel);
        else if (reel.IsReady)
            Begin(reel);
        else if (reel.Error != 0)
            Fail(reel.Error);
    }

    // Whoever is told may close the film or open another.
    void Begin(FilmReel film)
    {
        hasStarted = true;
        Picture = new Texture(film.Film!.Width, film.Film.Height);
        film.Take(film.Film.Pictures[0].At, Picture);       // not all films begin at 0
        if (film.Sound != null)
            voice = Engine.Backend.Sound.Play(film.Sound.Clip, Volume, loop: false, from: 0);
        for (var what = VideoEvent.MetaDataReady; what <= VideoEvent.FirstFrameReady && reel == film; what++)
            Happened?.Invoke(what, 0);
    }

    void GoOn(FilmReel film)
    {
        second += Clock.RealDelta;
        var heard = Engine.Backend.Sound.Taken(voice);
        if (heard >= 0 && MathF.Abs(heard - second) > MostApart)
            second = heard;

        film.Take(second, Picture!);
        if (!film.IsOver)
            return;

        if (film.Error != 0)
        {
            Fail(film.Error);
        }
        else if (second >= film.Film!.Length)
        {
            isOver = true;
            Happened?.Invoke(VideoEvent.Finished, 0);
        }
    }

    void Fail(int error)
    {
        Stop();
        Happened?.Invoke(VideoEvent.Error, error);
    }

    protected override void OnDestroy() => Stop();
    protected override void OnQuit() => Stop();
}
