using System.Collections;

namespace Motor;

/// <summary>Plays the clips of its object by name.</summary>
public sealed class ClipPlayer : Component, IEnumerable<ClipState>, IPosed
{
    List<ClipState>? states;
    Poser? poser;
    Place[]? restOfOriginal;
    ClipState? current, leaving, next;
    float fade, fadeLength, nextFade;
    int turn;                                        // counts what was begun and stopped
    bool wasOff = true;

    public ClipState? this[string clip] => Set.IndexOf(clip) is >= 0 and var index ? States[index] : null;

    /// <summary>What it begins whenever its object is switched on; without one it rests.</summary>
    public Clip? Default
    {
        get;
        set
        {
            field = value;
            if (value != null && this[value.Name] == null)
                Add(value);
        }
    }

    public bool IsPlaying => current is { IsPlaying: true };

    /// <summary>Shared by all clones of a model.</summary>
    internal ClipSet Set { get; private set; } = new();

    internal Poser Poser => poser ??= new Poser(Owner, Set, restOfOriginal);

    List<ClipState> States => states ??= [.. Set.Clips.Select((clip, index) => new ClipState(clip, index))];

    /// <summary>Begins a clip, without a name the default one. One that is playing goes on. False: there is none, or the object is off.</summary>
    public bool Play(string? clip = null) => CrossFade(clip ?? Default?.Name ?? "", 0);

    public bool CrossFade(string clip, float seconds)
    {
        if (!Owner.ActiveInHierarchy || this[clip] is not { } wanted)
            return false;

        next = null;
        if (wanted != current || !wanted.IsPlaying)
            Begin(wanted, seconds);
        return true;
    }

    /// <summary>Begins a clip when the present one has ended.</summary>
    public bool CrossFadeQueued(string clip, float seconds)
    {
        if (!IsPlaying)
            return CrossFade(clip, seconds);
        if (this[clip] is not { } wanted)
            return false;

        (next, nextFade) = (wanted, seconds);
        return true;
    }

    public void Stop()
    {
        End(leaving);
        End(current);
        (current, leaving, next) = (null, null, null);
        turn++;
    }

    /// <summary>Poses the object now, from the states' times.</summary>
    public void Sample()
    {
        if (current == null)
            return;

        if (leaving == null)
            Poser.Show(current.Index, current.Time);
        else
            Poser.Mix(leaving.Index, leaving.Time, current.Index, current.Time, fade / fadeLength);
    }

    public IEnumerator<ClipState> GetEnumerator() => States.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal override void Cloned(Component original)
    {
        var player = (ClipPlayer)original;
        (Set, restOfOriginal) = (player.Set, player.poser?.Rest ?? player.restOfOriginal);
    }

    /// <summary>Gives it one more clip to play.</summary>
    internal void Add(Clip clip)
    {
        Set.Add(clip);
        states = null;
    }

    internal override void Activated()
    {
        Poses.Add(this);
        if (wasOff && Default != null)
            Play();
        wasOff = false;
    }

    internal override void Deactivated() => Poses.Remove(this);

    internal override void OwnerWentOff()
    {
        Stop();
        wasOff = true;
    }

    void IPosed.Step(float seconds)
    {
        if (current is not { IsPlaying: true } playing)
            return;

        leaving?.Advance(seconds);
        fade += seconds;
        if (fade >= fadeLength)
        {
            End(leaving);
            leaving = null;
        }

        var from = playing.Time;
        var goesOn = playing.Advance(seconds);
        Sample();

        var thisTurn = turn;
        playing.Clip.CallEvents(this, playing.Wrap, from, seconds * playing.Speed);
        if (goesOn || turn != thisTurn)              // an event may have begun another clip, or the same anew
            return;

        End(playing);
        if (next != null)
            Begin(next, nextFade);
    }

    void Begin(ClipState wanted, float seconds)
    {
        if (leaving != wanted)
            End(leaving);
        leaving = seconds > 0 && current != wanted ? current : null;
        if (leaving == null && current != wanted)
            End(current);
        (current, next, fade, fadeLength) = (wanted, null, 0, seconds);
        turn++;
        wanted.IsPlaying = true;
    }

    static void End(ClipState? state)
    {
        if (state != null)
            (state.IsPlaying, state.Time) = (false, 0);
    }
}
