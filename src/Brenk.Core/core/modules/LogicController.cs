namespace Brenk;

/// <summary>A controller that there is only one of, made when somebody first asks for it.</summary>
public abstract class LogicController<T> : Controller where T : LogicController<T>, new()
{
    public static T Instance => Only<T>.Instance;

    public abstract void Clear();
}
