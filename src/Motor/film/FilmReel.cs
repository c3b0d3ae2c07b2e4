namespace Motor;

/// <summary>A film that is being unpacked by a thread of its own, a few pictures ahead of what is shown.</summary>
internal sealed class FilmReel
{
    const int Ahead = 6;
    const int MostBytes = 256 << 20;
    public const int CannotLoad = 100, CannotGoOn = 200;

    readonly Lock door = new();
    readonly Queue<(float At, byte[] Pixels)> ready = [];
    readonly Stack<byte[]> free = [];
    readonly AutoResetEvent isWanted = new(true);
    readonly string path;
    volatile bool isClosed, isOver;
    volatile int error;

    public FilmReel(string path)
    {
        this.path = path;
        new Thread(Run) { IsBackground = true, Name = "film" }.Start();
    }

    public Film? Film { get; private set; }
    public FilmSound? Sound { get; private set; }

    /// <summary>The first picture can be shown.</summary>
    public bool IsReady { get; private set; }

    /// <summary>All pictures have been taken.</summary>
    public bool IsOver
    {
        get
        {
            lock (door)
                return isOver && ready.Count == 0;
        }
    }

    /// <summary>0, or why no more pictures come.</summary>
    public int Error => error;

    /// <summary>The thread ends by itself.</summary>
    public void Close()
    {
        isClosed = true;
        isWanted.Set();
    }

    /// <summary>Copies the picture that is due; those that are late are left out. False: the one before is still right.</summary>
    public bool Take(float second, Texture into)
    {
        byte[]? due = null;
        lock (door)
        {
            while (ready.TryPeek(out var next) && next.At <= second)
            {
                if (due != null)
                    free.Push(due);
                due = ready.Dequeue().Pixels;
            }
        }

        if (due == null)
            return false;

        if (into.Edit() is { Length: > 0 } pixels)
            due.CopyTo(pixels);
        lock (door)
            free.Push(due);
        isWanted.Set();
        return true;
    }

    void Run()
    {
        try
        {
            if (new FileInfo(path).Length > MostBytes)
                throw new InvalidDataException("it is too long");

            var film = Film.Read(File.ReadAllBytes(path));
            using var decoder = new Vpx(film.IsVp9, film.Width, film.Height);
            Film = film;
            Unpack(film, decoder, Task.Run(() => FilmSound.Open(film, path)));      // beside the first picture, which takes as long
        }
        catch (DllNotFoundException)
        {
            Fail("libvpx is missing, which comes with the package vpx-tools");
        }
        catch (Exception e)     // films come from outside and can be damaged in any way
        {
            Fail(e.Message);
        }
    }

    void Unpack(Film film, Vpx decoder, Task<FilmSound?> opening)
    {
        foreach (var picture in film.Pictures)
        {
            var pixels = NextFree(film);
            if (pixels == null)
                return;

            var isShown = decoder.Decode(picture.Data, pixels);
            lock (door)
            {
                if (isShown)
                    ready.Enqueue((picture.At, pixels));
                else
                    free.Push(pixels);
            }

            if (isShown && !IsReady)
                Begin(opening.Result);
        }

        if (film.IsDamaged || !IsReady)
            Fail("the rest of it is damaged");
        else
            isOver = true;
    }

    void Begin(FilmSound? sound)
    {
        Sound = sound;
        if (sound != null)
            Task.Run(() => sound.Unpack(path));
        IsReady = true;
    }

    /// <summary>Null when nobody looks any more.</summary>
    byte[]? NextFree(Film film)
    {
        while (!isClosed)
        {
            lock (door)
            {
                if (free.TryPop(out var pixels))
                    return pixels;
                if (ready.Count < Ahead)
                    return new byte[film.Width * film.Height * 4];
            }

            isWanted.WaitOne();
        }

        return null;
    }

    void Fail(string reason)
    {
        Log.Warn($"The film {path} cannot be shown{(IsReady ? " to its end" : "")}: {reason}");
        error = IsReady ? CannotGoOn : CannotLoad;
        isOver = true;
    }
}
