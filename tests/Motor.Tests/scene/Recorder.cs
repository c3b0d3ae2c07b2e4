namespace Motor.Tests;

/// <summary>Writes down which of its callbacks ran.</summary>
public class Recorder : Behaviour
{
    public static List<string> Calls { get; } = [];

    /// <summary>Done within the callback of that name.</summary>
    public Dictionary<string, Action> On { get; } = [];

    protected override void OnCreate() => Note("create");
    protected override void OnEnable() => Note("enable");
    protected override void Start() => Note("start");
    protected override void Update(float seconds) => Note("update");
    protected override void LateUpdate(float seconds) => Note("late");
    protected override void OnDisable() => Note("disable");
    protected override void OnDestroy() => Note("destroy");
    protected override void OnParentChanged() => Note("parent");

    /// <summary>What was written since the last time, as one line.</summary>
    public static string Take()
    {
        var text = string.Join(", ", Calls);
        Calls.Clear();
        return text;
    }

    void Note(string callback)
    {
        Calls.Add($"{Name} {callback}");
        if (On.TryGetValue(callback, out var action))
            action();
    }
}
