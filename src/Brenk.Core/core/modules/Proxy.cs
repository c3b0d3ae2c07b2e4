namespace Brenk;

/// <summary>Holds the data that a part of the game shares. There is only one T, made when somebody first asks for it.</summary>
public abstract class Proxy<T> where T : Proxy<T>, new()
{
    public static T Instance => Only<T>.Instance;

    public abstract void Clear();
}
