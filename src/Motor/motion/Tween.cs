namespace Motor;

/// <summary>
/// Moves a value to a goal over some time. It plays as soon as it is made; its start is read when it first moves,
/// after its delay. Once ended or killed it is forgotten, unless it was told to Keep.
/// </summary>
public class Tween : Wait
{
    static readonly Func<float, float, float, float> MixFloat = static (a, b, t) => a + (b - a) * t;
    static readonly Func<float, float, float> AddFloat = static (a, b) => a + b;
    static readonly Func<Vector3, Vector3, float, Vector3> MixVector = static (a, b, t) => a + (b - a) * t;
    static readonly Func<Vector3, Vector3, Vector3> AddVector = static (a, b) => a + b;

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

    public static Tween Run(Func<float> get, Action<float> set, float to, float seconds, EngineObject? target = null) =>
        new(new Way<float>(get, set, to, MixFloat, AddFloat), seconds, target);

    /// <summary>Whole steps only.</summary>
    public static Tween Run(Func<int> get, Action<int> set, int to, float seconds, EngineObject? target = null) =>
        new(new Way<int>(get, set, to, static (a, b, t) => (int)Math.Round(a + ((double)b - a) * t), static (a, b) => a + b), seconds, target);

    public static Tween Run(Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds, EngineObject? target = null) =>
        new(new Way<Vector3>(get, set, to, MixVector, AddVector), seconds, target);

    public static Tween Run(Func<Color> get, Action<Color> set, Color to, float seconds, EngineObject? target = null) =>
        new(new Way<Color>(get, set, to, Mix, static (a, b) => new Color(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A)), seconds, target);

    public static Tween Move(SceneObject o, Vector3 to, float seconds) => Run(() => o.Position, value => o.Position = value, to, seconds, o);
    public static Tween LocalMove(SceneObject o, Vector3 to, float seconds) => Run(() => o.LocalPosition, value => o.LocalPosition = value, to, seconds, o);
    public static Tween Scale(SceneObject o, Vector3 to, float seconds) => Run(() => o.LocalScale, value => o.LocalScale = value, to, seconds, o);

    /// <summary>Each angle by itself, so a whole turn is a whole turn.</summary>
    public static Tween LocalTurn(SceneObject o, Vector3 euler, float seconds) => Run(() => o.LocalEuler, value => o.LocalEuler = value, euler, seconds, o);

    /// <summary>Along a smooth line through the points, from the first one on.</summary>
    public static Tween Path(SceneObject o, ReadOnlySpan<Vector3> points, float seconds, bool local = false) =>
        new(new PathWay(points, local ? value => o.LocalPosition = value : value => o.Position = value), seconds, o);

    public static Tween AnchoredMove(UIRect r, Vector2 to, float seconds) =>
        new(new Way<Vector2>(() => r.AnchoredPosition, value => r.AnchoredPosition = value, to, static (a, b, t) => a + (b - a) * t, static (a, b) => a + b), seconds, r);

    public static Tween Slide(Slider s, float value, float seconds) => Run(() => s.Value, now => s.Value = now, value, seconds, s);
    public static Tween Fade(Graphic g, float alpha, float seconds) => Run(() => g.Color.A, now => g.Color = g.Color.WithAlpha(now), alpha, seconds, g);
    public static Tween Fade(CanvasGroup g, float alpha, float seconds) => Run(() => g.Alpha, now => g.Alpha = now, alpha, seconds, g);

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

    static Color Mix(Color a, Color b, float t) => new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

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
        var bearer = target switch { SceneObject o => o.FullPath, Component component => component.Owner.FullPath, _ => Id };
        Log.Error($"A tween of '{bearer}': {failure}: {e.Message}", e);
    }

    /// <summary>Frames are added up from rounded lengths: what is nearly there has arrived.</summary>
    static float Rounded(float time, float goal) => MathF.Abs(time - goal) < (float)Margin ? goal : time;
}
