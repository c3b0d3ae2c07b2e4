namespace Builder;

/// <summary>Runs the steps whose files are missing or older than what they are made of.</summary>
public sealed class Workshop(string output)
{
    const string StampFolder = ".build";

    /// <summary>All that was said last, from the output on. Whoever starts the game without building says it again.</summary>
    public const string RemarkFile = $"{StampFolder}/remarks.txt";

    // Steps that look at everything see it as the game does, and that may have changed, too.
    static readonly string[] Game = Array.ConvertAll([typeof(Motor.Assets), typeof(Brenk.IConfigItem), typeof(Brenk.Setup)], type => type.Assembly.Location);

    readonly Problems mProblems = new();
    readonly Dictionary<string, Step> mMakers = [];     // of each file in its place
    readonly HashSet<string> mKept = [];                // files of earlier stages

    string StampFile(string step) => Path.Combine(output, StampFolder, step + ".stamp");
    string Bench(string step) => Path.Combine(output, StampFolder, step);

    /// <param name="stages">
    /// Steps of one stage run side by side; a stage may read what earlier ones made. Where two stages make the same file, that
    /// of the earlier one stays.
    /// </param>
    /// <returns>What is wrong with the content; nothing when all is made.</returns>
    public Problems Run(params IReadOnlyList<Step>[] stages)
    {
        Directory.CreateDirectory(Path.Combine(output, StampFolder));
        using var key = Lock();
        ForgetAllBut([.. stages.SelectMany(stage => stage).Select(step => StampFile(step.Name))]);

        foreach (var stage in stages)
        {
            mKept.UnionWith(mMakers.Keys);
            var jobs = stage.Select(Look).ToList();
            var due = jobs.Where(IsDue).ToList();
            foreach (var job in jobs.Except(due))
            {
                Claim(job.Step, job.Last!.Written);
                Array.ForEach(job.Last.Remarks, mProblems.Remark);      // until they are mended
            }

            Parallel.ForEach(due, job => job.Made = Make(job.Step));
            PutInPlace(due.Where(job => !job.Made!.Failed));
            if (mProblems.Any)
                break;
        }

        return mProblems;
    }

    // Two that build the same at once would take each other's files away.
    FileStream Lock()
    {
        var file = Path.Combine(output, StampFolder, "lock");
        for (var isWaiting = false; ; isWaiting = true)
        {
            try
            {
                return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (File.Exists(file))
            {
                if (!isWaiting)
                    Console.Error.WriteLine("Another builder is at work here. This one goes on when it is done.");
                Thread.Sleep(100);
            }
        }
    }

    Job Look(Step step)
    {
        var reads = step.Reads ?? mMakers.Keys.Order(StringComparer.Ordinal).Select(file => Path.Combine(output, file)).Concat(Game);
        return new(step, Stamp.Of(reads), Stamp.Load(StampFile(step.Name)));
    }

    bool IsDue(Job job) =>
        job.Last == null || job.Last.Read != job.Read || !job.Last.Written.All(f => File.Exists(Path.Combine(output, f)));

    Output Make(Step step)
    {
        var bench = Bench(step.Name);
        if (Directory.Exists(bench))
            Directory.Delete(bench, recursive: true);
        Directory.CreateDirectory(bench);

        var into = new Output(bench, mProblems, step.IsCheck);
        try
        {
            step.Make(into);
        }
        catch (Exception e)
        {
            // What is badly written names its own place, so two steps that stumble over it say the same.
            foreach (var cause in e is AggregateException several ? several.Flatten().InnerExceptions.ToArray() : [e])
            {
                if (cause is FormatException or DllNotFoundException)
                    into.Unreadable(cause.Message);
                else
                    into.Problem(cause is FileNotFoundException { FileName: { } file } ? $"{file}: there is no such file" : $"{step.Name}: {(cause is IOException ? cause.Message : cause)}");
            }
        }

        return into;
    }

    // Old files go first, all of them, because a file may have moved from one step to another.
    void PutInPlace(IEnumerable<Job> done)
    {
        foreach (var job in done)
            Remove(job.Last);

        foreach (var job in done)
        {
            var bench = Bench(job.Step.Name);
            var files = Files.Below(new DirectoryInfo(bench)).ToList();
            var names = files.ConvertAll(file => Files.NameIn(bench, file.FullName));
            if (!Claim(job.Step, names))
                continue;

            // Noted first: if this is interrupted, the next run misses some of them and knows which to take away.
            new Stamp(job.Read, [.. names], [.. job.Made!.Remarks]).Save(StampFile(job.Step.Name));
            for (var i = 0; i < files.Count; i++)
            {
                if (mKept.Contains(names[i]))
                    continue;

                var place = Path.Combine(output, names[i]);
                Directory.CreateDirectory(Path.GetDirectoryName(place)!);
                files[i].MoveTo(place, overwrite: true);
            }

            Directory.Delete(bench, recursive: true);
        }
    }

    bool Claim(Step step, IEnumerable<string> files)
    {
        var free = true;
        foreach (var file in files.Where(file => !mKept.Contains(file)))
        {
            if (mMakers.TryAdd(file, step))
                continue;

            mProblems.Add($"{file}: made twice, by \"{mMakers[file].Name}\" and by \"{step.Name}\"");
            free = false;
        }

        return free;
    }

    void ForgetAllBut(HashSet<string> known)
    {
        foreach (var file in Directory.GetFiles(Path.Combine(output, StampFolder), "*.stamp"))
        {
            if (known.Contains(file))
                continue;

            Remove(Stamp.Load(file));
            File.Delete(file);
        }
    }

    void Remove(Stamp? stamp)
    {
        foreach (var file in (stamp?.Written ?? []).Where(file => !mKept.Contains(file)))
            File.Delete(Path.Combine(output, file));
    }

    sealed record Job(Step Step, string Read, Stamp? Last)
    {
        public Output? Made { get; set; }
    }
}
