namespace Motor;

/// <summary>Whatever finishes later: a load, a web answer, a scene.</summary>
public class Request<T> : Wait
{
    bool isOver;

    public override bool IsOver => isOver;

    /// <summary>0 to 1.</summary>
    public float Progress { get; private set; }

    public T? Result { get; private set; }

    /// <summary>Empty when all went well.</summary>
    public string Error { get; private set; } = "";

    // For those who do the work; on the main thread.
    internal void Report(float progress) => Progress = progress;

    internal void Finish(T? result, string error = "")
    {
        Result = result;
        Error = error;
        Progress = 1;
        isOver = true;
    }
}
