namespace Brenk;

/// <summary>What flies over the screens, from where to where. Places are those of the world of the screens.</summary>
public readonly record struct FlyEffectData(SceneObject GOFrom)
{
    public enum FlyType
    {
        /// <summary>It comes back to where it was, from so far away.</summary>
        Offset,
        ToTarget,
    }

    public FlyType Type { get; init; }
    public Vector3 FromPos { get; init; }
    public Vector3 TargetPos { get; init; }
    public Vector3 Offset { get; init; }

    /// <summary>Seconds.</summary>
    public float DelayBeforeFly { get; init; }
    public float DelayDisappear { get; init; }

    /// <summary>Called at the end. What has flown is the caller's again.</summary>
    public Action? Callback { get; init; }
}
