namespace Brenk;

/// <summary>For developers: asks a web server for the same page in every frame, and counts how often it answers.</summary>
public sealed class MBHttp : Behaviour
{
    const int TimeOut = 5000;

    [TemplateField] public bool IsRun { get; set; }
    [TemplateField] public string Url { get; set; } = "";

    public int SucessCount { get; private set; }
    public int FailCount { get; private set; }

    /// <summary>How often it asks in each frame.</summary>
    [TemplateField] public int MaxCount { get; set; } = 1;

    protected override void Update(float seconds)
    {
        for (var i = 0; IsRun && i < MaxCount; i++)
            Gamer.Get<CompHttp>()!.Get(Url, Count, eHttpResultType.String, TimeOut);
    }

    void Count(HttpInfo info)
    {
        if (info.Error == "")
            SucessCount++;
        else
            FailCount++;
    }

    protected override void DrawOverlay(Overlay overlay)
    {
        if (!overlay.Button(new Rect(200, 20, 500, 100), $"run {IsRun}"))
            return;

        IsRun = !IsRun;
        if (!IsRun)
            Logger.LogNormal($"{Servers.Plain(Url)}: {SucessCount} answers, {FailCount} failures");
    }
}
