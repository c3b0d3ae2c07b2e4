namespace Motor;

/// <summary>Lets at most one of its toggles be on.</summary>
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> members = [];

    /// <summary>Whether the one that is on can be clicked off.</summary>
    public bool AllowNone { get; set; }

    internal void Add(Toggle toggle)
    {
        members.Add(toggle);
        if (toggle.IsOn)
            SwitchOffOthers(toggle);
    }

    internal void Remove(Toggle toggle) => members.Remove(toggle);

    internal void SwitchOffOthers(Toggle chosen)
    {
        // By index, because a listener may change who belongs to the group.
        for (var i = 0; i < members.Count; i++)
            if (members[i] != chosen)
                members[i].IsOn = false;
    }
}
