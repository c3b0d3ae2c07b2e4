namespace Motor;

/// <summary>Tweens one after the other or side by side. What it is given belongs to it.</summary>
public sealed class Sequence : Tween
{
    readonly List<(float Start, Tween? Tween, Action? Call)> parts = [];     // in order of their starts
    float length, lastStart, shown;
    int begun;                                                               // so many parts have begun in this loop
    int shownLoop;

    public Sequence() : base(null, 0, null)
    {
    }

    internal override float Length => length;

    /// <summary>Begins when everything so far has ended.</summary>
    public Sequence Append(Tween t) => Place(t, length);

    /// <summary>Begins together with the last one.</summary>
    public Sequence Join(Tween t) => Place(t, lastStart);

    public Sequence Wait(float seconds)
    {
        lastStart = length;
        length += MathF.Max(0, seconds);
        return this;
    }

    public Sequence Then(Action call)
    {
        parts.Add((length, null, call));
        lastStart = length;
        return this;
    }

    internal override void Show(int loop, float inLoop)
    {
        if (loop > shownLoop)
        {
            Advance(length);
            ShowStart();
        }

        shownLoop = loop;
        if (inLoop < shown)
            GoBack(inLoop);
        Advance(inLoop);
    }

    internal override void ShowStart()
    {
        GoBack(-1);
        shownLoop = 0;
    }

    Sequence Place(Tween tween, float start)
    {
        Tweens.Remove(tween);
        parts.Add((start, tween, null));
        lastStart = start;
        length = MathF.Max(length, start + tween.WholeLength);
        return this;
    }

    void Advance(float now)
    {
        while (begun < parts.Count && parts[begun].Start <= now)
        {
            begun++;
            parts[begun - 1].Call?.Invoke();
        }

        for (var i = 0; i < begun; i++)
            parts[i].Tween?.StepAsPart(now - parts[i].Start);
        shown = now;
    }

    void GoBack(float now)
    {
        while (begun > 0 && parts[begun - 1].Start > now)
        {
            begun--;
            parts[begun].Tween?.Undo();
        }

        shown = now;
    }
}
