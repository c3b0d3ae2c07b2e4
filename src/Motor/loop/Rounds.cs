/*
 * Sorts behaviours by the callbacks their class overrides and passes each call of the frame to the
 * matching Round. Join enters a behaviour under a fresh turn, and an entry holds only while the
 * behaviour's own Turn equals it. The caller therefore has to store the returned number there
 * before the round runs, and switching off needs no removal here.
 */
using System.Reflection;

namespace Motor;

/// <summary>Knows whom the frame calls. A callback that a class does not override costs nothing.</summary>
internal static class Rounds
{
    static readonly Round start = new("Start"), update = new("Update"), lateUpdate = new("LateUpdate");
    static readonly Round pause = new("OnPause"), focus = new("OnFocus"), quit = new("OnQuit"), overlay = new("DrawOverlay");
    static readonly Round[] all = [start, update, lateUpdate, pause, focus, quit, overlay];
    static readonly Dictionary<Type, Round[]> roundsOf = [];
    static int lastTurn;

    /// <summary>Puts a behaviour that was switched on at the end of its rounds; gives the turn by which they know it.</summary>
    public static int Join(Behaviour behaviour)
    {
        lastTurn++;
        // The overrides of a type are searched by reflection once; a type without any is
        // remembered with an empty array.
        foreach (var round in roundsOf.GetValueOrDefault(behaviour.GetType()) ?? FindRounds(behaviour.GetType()))
            if (round != start || !behaviour.HasStarted)
                round.Add(behaviour, lastTurn);
        return lastTurn;
    }

    public static void Start() => start.RunOnce(static (who, _) =>
    {
        // Set before the call, so that a start which throws, or switches its object off and on, is
        // not repeated.
        who.HasStarted = true;
        who.CallStart();
    }, 0);

    public static void Update(float seconds) => update.Run(static (who, seconds) => who.CallUpdate(seconds), seconds);
    public static void LateUpdate(float seconds) => lateUpdate.Run(static (who, seconds) => who.CallLateUpdate(seconds), seconds);
    public static void Pause(bool paused) => pause.Run(static (who, paused) => who.CallPause(paused), paused);
    public static void Focus(bool focused) => focus.Run(static (who, focused) => who.CallFocus(focused), focused);
    public static void Quit() => quit.Run(static (who, _) => who.CallQuit(), 0);
    public static void DrawOverlay(Overlay canvas) => overlay.Run(static (who, canvas) => who.CallOverlay(canvas), canvas);

    public static void Reset()
    {
        foreach (var round in all)
            round.Clear();
    }

    static Round[] FindRounds(Type type) => roundsOf[type] = [.. all.Where(round => Overrides(type, round.Callback))];

    static bool Overrides(Type type, string callback)
    {
        // GetBaseDefinition leads an override back to its first declaration, so a method that
        // merely shares the callback's name does not count.
        for (; type != typeof(Behaviour); type = type.BaseType!)
            if (type.GetMethods(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Any(m => m.Name == callback && m.GetBaseDefinition().DeclaringType == typeof(Behaviour)))
                return true;
        return false;
    }
}
