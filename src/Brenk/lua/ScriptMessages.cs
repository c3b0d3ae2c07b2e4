namespace Brenk;

/// <summary>Lets scripts call methods by name, on whatever of an object has them.</summary>
[Lua]
public static class ScriptMessages
{
    /// <summary>Reaches only what scripts could also call themselves.</summary>
    public static void Send(this SceneObject go, string method, object? argument = null)
    {
        foreach (var component in go.Components.ToArray())
        {
            if (Host.Scripts!.Shows(component, method))
                Messages.Send(component, method, argument);
        }
    }
}
