namespace Motor;

/// <summary>Tweens one after the other or side by side. What it is given belongs to it.</summary>
public sealed class Sequence : Tween
{
    const float BeforeAll = -1;

    readonly List<(float Start, Tween? Tween, Action? Call)> parts = [];     // in order of their starts
    float length, lastStart;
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

    internal override void Show(int loop, float at)
    {
        // A loop that ends within the frame is shown to its end before the next one begins.
        while (shownLoop < loop)
        {
            var isWayBack = IsBackAndForth && shownLoop % 2 == 1;
            if (!GoTo(isWayBack ? 0 : length))
                return;

            if (!IsBackAndForth)
                GoBack(BeforeAll);
            shownLoop++;
        }

        shownLoop = loop;
        GoTo(at);
    }

    internal override void ShowStart()
    {
        GoBack(BeforeAll);
        shownLoop = 0;
    }

    Sequence Place(Tween tween, float start)
    {
        tween.BecomePart();
        parts.Add((start, tween, null));
        lastStart = start;
        length = MathF.Max(length, start + tween.WholeLength);
        return this;
    }

    // Parts move one after the other, so a call finds what comes before it at its end. False: a call stopped or rewound all this.
    bool GoTo(float now)
    {
        GoBack(now);
        for (var i = 0; i < parts.Count && parts[i].Start <= now; i++)
        {
            parts[i].Tween?.StepAsPart(now - parts[i].Start);
            if (i == begun)
            {
                begun++;
                Tell(parts[i].Call);
            }

            if (IsForgotten || begun <= i)
                return false;
        }

        return true;
    }

    void GoBack(float now)
    {
        while (begun > 0 && parts[begun - 1].Start > now)
            parts[--begun].Tween?.Undo();
    }
}
