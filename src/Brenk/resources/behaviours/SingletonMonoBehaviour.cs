namespace Brenk;

/// <summary>A behaviour of which there is only one. It is made when somebody first asks for it, unless a scene brought it.</summary>
public abstract class SingletonMonoBehaviour<T> : SBehaviour where T : SingletonMonoBehaviour<T>
{
    static T? uniqueInstance;

    public static T Instance
    {
        get
        {
            if (!uniqueInstance.IsAlive())
                uniqueInstance = (T)SingletonMonoUtil.Add(typeof(T));
            return uniqueInstance;
        }
    }

    public static bool Exists => uniqueInstance.IsAlive();

    /// <summary>A component beside this one, added when it is missing.</summary>
    public S AddComponent<S>() where S : Component, new() => Owner.Get<S>() ?? Owner.Add<S>();

    protected override void InitMono()
    {
        if (!uniqueInstance.IsAlive())
            uniqueInstance = (T)this;
        if (uniqueInstance == this)
            return;

        Destroy();
        Logger.LogError($"Cannot have two instances of a SingletonMonoBehaviour : {typeof(T).FullName}.");
    }

    protected override void DestroyMono()
    {
        if (uniqueInstance == this)
            uniqueInstance = null;
    }
}
