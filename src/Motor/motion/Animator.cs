namespace Motor;

/// <summary>Keeps its object in one of several states, each with a clip. Without states of its own it has one per clip of the clip player beside it.</summary>
public sealed class Animator : Component, IPosed
{
    AnimatorStates? states, used;
    ClipSet? clips;
    Poser? poser;
    Place[]? restOfOriginal;
    AnimatorState? current;
    (int Clip, float Time)? leaving;
    float time, fade, fadeLength;
    int turn;                                        // counts the states that were begun
    bool wasOff = true, isNew, isPosed;

    /// <summary>A state began.</summary>
    public event Action<string>? Entered;

    public AnimatorStates? States
    {
        get => states;
        set
        {
            if (states == value)
                return;

            (states, used, clips, poser, restOfOriginal, current) = (value, null, null, null, null, null);
            wasOff = !IsActive;
            if (IsActive)
                BeginDefault();
        }
    }

    public IReadOnlyList<Clip> Clips => Set.Clips;

    /// <summary>The state on layer 0; null before the first pose.</summary>
    public string? State => isPosed ? current?.Name : null;

    public string? CurrentClip => isPosed && current != null ? Set.Clips[current.Clip].Name : null;

    /// <summary>The share of the present clip, 0 to 1.</summary>
    public float At
    {
        get => current != null && Length > 0 ? time / Length : 0;
        set => time = value * Length;
    }

    public float Speed { get; set; } = 1;

    /// <summary>Stands still, whatever its speed.</summary>
    public bool Frozen { get; set; }

    float Length => current == null ? 0 : Set.Clips[current.Clip].Length;

    AnimatorStates Used => used ??= states ?? AnimatorStates.Of(Set);
    ClipSet Set => clips ??= states?.Set ?? Owner.Get<ClipPlayer>()?.Set ?? new ClipSet();
    Poser Poser => poser ??= states == null && Owner.Get<ClipPlayer>() is { } player ? player.Poser : new Poser(Owner, Set, restOfOriginal);

    public Clip? Find(string clip) => Set.IndexOf(clip) is var index && index >= 0 ? Set.Clips[index] : null;

    /// <summary>Begins a state at a share of its clip. There is one layer, 0; an unknown state changes nothing.</summary>
    public void Play(string state, int layer = -1, float at = 0) => Begin(state, 0, at, isShare: true);

    public void PlayAtSeconds(string state, int layer, float seconds) => Begin(state, 0, seconds, isShare: false);

    /// <summary>The length is a share of the present clip.</summary>
    public void CrossFade(string state, float length, int layer = 0, float at = 0) => Begin(state, length * Length, at, isShare: true);

    /// <summary>Poses the object now, also when it is about to be switched off.</summary>
    public void Sample() => ((IPosed)this).Step(0);

    /// <summary>Plays the state that is tied to the value. The parameter is the hash of its name.</summary>
    public void SetInt(int parameter, int value)
    {
        if (Used.StateFor(parameter, value) is { } state && state != current?.Name)
            Play(state);
    }

    internal override void Cloned(Component original)
    {
        var animator = (Animator)original;
        if (states != null)
            restOfOriginal = animator.poser?.Rest ?? animator.restOfOriginal;
    }

    internal override void Activated()
    {
        Poses.Add(this);
        if (wasOff)
            BeginDefault();
        wasOff = false;
    }

    internal override void Deactivated() => Poses.Remove(this);

    internal override void OwnerWentOff()
    {
        (wasOff, current, isNew, isPosed) = (true, null, false, false);
        turn++;
    }

    void IPosed.Step(float seconds)
    {
        var isFirst = isNew;
        if (isNew && current != null)
        {
            isNew = false;
            Entered?.Invoke(current.Name);
        }

        if (current is not { } playing)
            return;

        var clip = Set.Clips[playing.Clip];
        var from = time;
        var step = Frozen ? 0 : seconds * Speed;
        var way = step * playing.Speed;
        var goesOn = clip.Advance(WrapMode.Default, ref time, way);
        fade += step;
        if (fade < fadeLength && leaving is { } last)
            Poser.Mix(last.Clip, last.Time, playing.Clip, time, fade / fadeLength);
        else
            Poser.Show(playing.Clip, time);
        isPosed = true;

        var thisTurn = turn;
        if (isFirst || from < clip.Length)
            clip.CallEvents(this, WrapMode.Default, from, way);
        if (!goesOn && way > 0 && turn == thisTurn && playing.Next != "")
            Play(playing.Next);
    }

    void BeginDefault()
    {
        isPosed = false;
        Play(Used.Default);
    }

    void Begin(string state, float fadeSeconds, float at, bool isShare)
    {
        if (!Owner.ActiveInHierarchy || Used.Find(state) is not { } wanted)
            return;

        leaving = current == null ? null : (current.Clip, time);
        (current, isNew, fade, fadeLength) = (wanted, true, 0, fadeSeconds);
        turn++;
        time = isShare ? at * Length : at;
    }
}
