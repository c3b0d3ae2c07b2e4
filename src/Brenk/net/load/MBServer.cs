namespace Brenk;

/// <summary>For developers: keeps a number of <see cref="TestServer"/>s busy with a game server, and says what came of it.</summary>
public sealed class MBServer : Behaviour
{
    readonly List<TestServer> mList = [];
    DateTime mStart;
    int mAnswers;

    [TemplateField] public bool IsRun { get; set; }

    /// <summary>How many players there are at a time.</summary>
    [TemplateField] public int Max { get; set; } = 1;

    /// <summary>How many there were when the last frame began.</summary>
    public int ConnectCount { get; private set; }

    // At most one comes and one goes in a frame.
    protected override void Update(float seconds)
    {
        foreach (var client in mList)
            client.OnUpdate();
        if (!IsRun)
            return;

        ConnectCount = mList.Count;
        if (mList.Count < Max)
            Begin();
        if (mList.Count >= Max && mList.Find(client => client.IsFinish()) is { } finished)
            End(finished);
    }

    void Begin()
    {
        if (mStart == default)
            mStart = DateTime.UtcNow;
        var client = new TestServer();
        mList.Add(client);
        client.LoadPacket();
        client.Run();
    }

    void End(TestServer client)
    {
        client.Clear();
        mAnswers += client.Answers;
        mList.Remove(client);
    }

    protected override void DrawOverlay(Overlay overlay)
    {
        if (overlay.Button(new Rect(8, 8, 500, 40), $"run {IsRun}"))
            IsRun = !IsRun;
        if (overlay.Button(new Rect(8, 56, 500, 40), "close"))
            Close();
    }

    /// <summary>Ends all players.</summary>
    public void Close()
    {
        IsRun = false;
        while (mList.Count > 0)
            End(mList[0]);
        if (mStart == default)
            return;

        Logger.LogNormal($"{mAnswers} answers in {(DateTime.UtcNow - mStart).TotalSeconds:0.0} s");
        foreach (var info in NetProfiler.GetData())
            Logger.LogNormal($"{info.TypeName}: {info.SendCount} sent, {info.RecvCount} large ones received, {info.Length} bytes");
        NetProfiler.Clear();
        (mStart, mAnswers) = (default, 0);
    }

    protected override void OnDestroy() => Close();
    protected override void OnQuit() => Close();
}
