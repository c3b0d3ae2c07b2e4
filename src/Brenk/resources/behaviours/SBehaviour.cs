namespace Brenk;

/// <summary>What the game's behaviours are made of: told once when they are made, and once when they go.</summary>
[Lua]
public abstract class SBehaviour : Behaviour
{
    bool mIsDestory;

    /// <summary>Also true before the game has started and while it quits, when nobody needs to tidy up.</summary>
    public bool IsDestory => mIsDestory || IsDestroyed || !Settings.IsStarter;

    public SceneObject CachedTransform => Owner;
    public SceneObject CachedGameObject => Owner;

    protected override void OnCreate() => InitMono();

    protected override void OnDestroy()
    {
        if (IsDestory)
            return;

        mIsDestory = true;
        DestroyMono();
    }

    protected abstract void InitMono();
    protected abstract void DestroyMono();
}
