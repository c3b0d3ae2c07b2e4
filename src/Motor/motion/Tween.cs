namespace Motor;

/// <summary>
/// Moves a value to a goal over some time. It plays as soon as it is made; its start is read when it first moves,
/// after its delay. Once ended or killed it is forgotten, unless it was told to Keep.
/// </summary>
public partial class Tween : Wait
{
    readonly Way? way;
    readonly float seconds;
    readonly EngineObject? target;
    Easing easing = Easing.Out;
    Curve? curve;
    Action? onStep, onDone;
    float delay, time;                       // time counts from the end of the delay
    int loops = 1;
    bool isRelative, isKept, isPaused, isBackwards, isPart, hasBegun, isShown, isDone;

    internal Tween(Way? way, float seconds, EngineObject? target)
    {
        this.way = way;
        this.seconds = MathF.Max(0, seconds);
        this.target = target;
        Tweens.Add(this);
    }

    public static void KillAll(EngineObject target) => Tweens.Each(tween => tween.target == target, static tween => tween.Kill());
    public static void Restart(string id) => Tweens.Each(tween => tween.Id == id, static tween => tween.Restart());
    public static void Rewind(string id) => Tweens.Each(tween => tween.Id == id, static tween => tween.Rewind());
    public static void PlayBackwards(string id) => Tweens.Each(tween => tween.Id == id, static tween => tween.PlayBackwards());

    /// <summary>Of one loop, without the delay.</summary>
    public float Duration => Length;

    public bool IsPlaying => !IsForgotten && !isDone && !isPaused;
    public override bool IsOver => IsForgotten || isDone;

    /// <summary>What the static forms find it by.</summary>
    internal string Id { get; private set; } = "";

    internal virtual float Length => seconds;

    /// <summary>It was killed, or has ended and was not kept.</summary>
    internal bool IsForgotten { get; private set; }

    /// <summary>Every second loop leads back to the start value.</summary>
    internal bool IsBackAndForth { get; private set; }

    /// <summary>Everything up to its end, as a sequence counts it; what loops for ever does so only by itself.</summary>
    internal float WholeLength => delay + PartLength;

    float PartLength => Length * Math.Max(1, loops);
    float End => loops < 0 ? float.PositiveInfinity : PartLength;

    public Tween Delay(float seconds) => With(() => time = -(delay = MathF.Max(0, seconds)));
    public Tween Ease(Easing easing) => With(() => (this.easing, curve) = (easing, null));

    /// <summary>From the share of time to the share of way; it may lead beyond the goal. One without keys is a straight line.</summary>
    public Tween Ease(Curve curve) => With(() => (easing, this.curve) = (Easing.Linear, curve.Count == 0 ? null : curve));

    /// <summary>The goal counts from the start value.</summary>
    public Tween Relative() => With(() => isRelative = true);

    /// <summary>-1 loops for ever. Every loop begins at the start value again, or goes back to it in turn.</summary>
    public Tween Loops(int count, bool backAndForth = false) => With(() => (loops, IsBackAndForth) = (count < 0 ? -1 : Math.Max(1, count), backAndForth));

    public Tween Named(string id) => With(() => Id = id);

    /// <summary>It can be played again after its end.</summary>
    public Tween Keep() => With(() => isKept = true);

    public Tween OnStep(Action call) => With(() => onStep = call);
    public Tween OnDone(Action call) => With(() => onDone = call);

    public void Play() => Go(backwards: false);

    public void Pause() => isPaused = true;

    public void Restart(bool withDelay = true)
    {
        Rewind(withDelay);
        Play();
    }

    /// <summary>Back to its start value, where it waits.</summary>
    public void Rewind(bool withDelay = true)
    {
        if (IsForgotten || isPart)
            return;

        if (hasBegun)
            ShowStart();
        time = withDelay ? -delay : 0;
        (isPaused, isDone) = (true, false);
    }

    public void PlayBackwards() => Go(backwards: true);

    /// <summary>Ends it where it is, without a word to anybody.</summary>
    public void Kill()
    {
        IsForgotten = true;
        Tweens.Remove(this);
    }

    /// <summary>One frame of its own.</summary>
    internal void Step(float passed)
    {
        if (target is { IsDestroyed: true })
            Kill();
        if (!IsPlaying)
            return;

        time = isBackwards ? MathF.Max(0, Rounded(time - passed, 0)) : MathF.Min(Rounded(time + passed, End), End);
        if (time >= 0)
            MoveTo(time);
        if (IsPlaying && (isBackwards ? time <= 0 : time >= End))
            Finish();
    }

    /// <summary>From now on it moves with its sequence only.</summary>
    internal void BecomePart()
    {
        isPart = true;
        Tweens.Remove(this);
    }

    /// <summary>One frame as a part of a sequence that has come so far into it.</summary>
    internal void StepAsPart(float passed)
    {
        if (IsForgotten || target is { IsDestroyed: true })
            return;

        if (passed < delay)
        {
            Undo();
            return;
        }

        var wasDone = isDone;
        time = MathF.Min(Rounded(passed - delay, PartLength), PartLength);
        isDone = time >= PartLength;
        if (isDone && wasDone)
            return;

        isShown = true;
        MoveTo(time);
        if (isDone)
            Tell(onDone);
    }

    /// <summary>Undoes what it did as a part: its sequence goes back before it.</summary>
    internal void Undo()
    {
        if (isShown && target is not { IsDestroyed: true })
            ShowStart();
        isShown = isDone = false;
    }

    /// <summary>Shows a moment of one loop, counted from its start value.</summary>
    internal virtual void Show(int loop, float at) => WriteShare(Length > 0 ? at / Length : isBackwards ? 0 : 1);

    internal virtual void ShowStart() => WriteShare(0);

    /// <summary>An exception ends the call and nothing else.</summary>
    internal void Tell(Action? call)
    {
        try
        {
            call?.Invoke();
        }
        catch (Exception e)
        {
            Report("its call failed", e);
        }
    }

    Tween With(Action change)
    {
        change();
        return this;
    }

    void WriteShare(float share) => way?.Write(curve?.At(share) ?? Easings.Ease(easing, share));

    // Whoever has arrived stays there until it is sent the other way.
    void Go(bool backwards)
    {
        isPaused = false;
        if (isBackwards == backwards || isPart)
            return;

        isBackwards = backwards;
        isDone = backwards ? !hasBegun : time > 0 && time >= End;
    }

    // Whoever can't be moved would fail in every frame.
    void MoveTo(float now)
    {
        try
        {
            if (!hasBegun)
                way?.Begin(isRelative);
            hasBegun = true;

            var loop = Length > 0 ? (int)(now / Length) : 0;
            if (loops > 0 && loop >= loops)
                loop = loops - 1;
            var inLoop = now - loop * Length;
            Show(loop, IsBackAndForth && loop % 2 == 1 ? Length - inLoop : inLoop);
        }
        catch (Exception e)
        {
            Kill();
            Report("it was ended", e);
        }

        if (!IsForgotten)
            Tell(onStep);
    }

    void Finish()
    {
        isDone = true;
        if (!isKept)
            Kill();
        if (!isBackwards)
            Tell(onDone);
    }

    void Report(string failure, Exception e)
    {
        var bearer = target switch { SceneObject o => o.FullPath, Component component => component.OwnerPath, _ => Id };
        Log.Error($"A tween of '{bearer}': {failure}: {e.Message}", e);
    }

    /// <summary>Frames are added up from rounded lengths: what is nearly there has arrived.</summary>
    static float Rounded(float time, float goal) => MathF.Abs(time - goal) < (float)Margin ? goal : time;
}
