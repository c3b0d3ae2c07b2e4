namespace Motor;

/// <summary>Finds the components that take a kind of pointer event, and tells them.</summary>
internal static class Handlers
{
    /// <summary>The nearest object, from this one upwards, with an active handler of the kind.</summary>
    public static SceneObject? Find<T>(SceneObject? from) where T : class
    {
        for (var o = from; o != null; o = o.Parent)
        {
            var components = o.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i] is T && components[i].IsActive)
                    return o;
        }

        return null;
    }

    /// <summary>Calls all active handlers of the kind on one object. An exception ends only the call it came from.</summary>
    public static void Tell<T, TValue>(SceneObject? o, Action<T, TValue> call, TValue value) where T : class
    {
        if (o == null)
            return;

        var components = o.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (component is not T handler || !component.IsActive)
                continue;

            try
            {
                call(handler, value);
            }
            catch (Exception e)
            {
                component.Report($"On{typeof(T).Name[1..]}", e);
            }
        }
    }
}
