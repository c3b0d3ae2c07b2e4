namespace Brenk;

/// <summary>A behaviour of which there is only one. It is made when somebody first asks for it, unless a scene brought it.</summary>
public abstract class SingletonMonoBehaviour<T> : SBehaviour where T : SingletonMonoBehaviour<T>
{
    static T? mUniqueInstance;

    public static T Instance
    {
        get
        {
            if (!mUniqueInstance.IsAlive())
                mUniqueInstance = (T)SingletonMonoUtil.Add(typeof(T));
            return mUniqueInstance;
        }
    }

    public static bool Exists => mUniqueInstance.IsAlive();

    /// <summary>A component beside this one, added when it is missing.</summary>
    public S AddComponent<S>() where S : Component, new() => Owner.Get<S>() ?? Owner.Add<S>();

    protected override void InitMono()
    {
        if (!mUniqueInstance.IsAlive())
            mUniqueInstance = (T)this;
        if (mUniqueInstance == this)
            return;

        Destroy();
        Logger.LogError($"Cannot have two instances of a SingletonMonoBehaviour : {typeof(T).FullName}.");
    }

    protected override void DestroyMono()
    {
        if (mUniqueInstance == this)
            mUniqueInstance = null;
    }
}
