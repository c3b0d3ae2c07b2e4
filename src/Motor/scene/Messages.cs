using System.Reflection;

namespace Motor;

/// <summary>Calls methods by name, as templates, clips and scripts do.</summary>
public static class Messages
{
    static readonly Dictionary<(Type, string), MethodInfo[]> known = [];

    /// <summary>Calls the public method of that name which takes the argument, or else the one that takes none.</summary>
    public static void Send(object target, string name, object? argument)
    {
        var key = (target.GetType(), name);
        if (!known.TryGetValue(key, out var methods))
            known[key] = methods = [.. target.GetType().GetMethods().Where(m => m.Name == name && m.GetParameters().Length <= 1)];

        MethodInfo? plain = null;
        foreach (var method in methods)
        {
            var parameters = method.GetParameters();
            if (parameters.Length == 0)
                plain = method;
            else if (argument != null && parameters[0].ParameterType.IsInstanceOfType(argument))
            {
                Call(target, method, [argument]);
                return;
            }
        }

        if (plain != null)
            Call(target, plain, null);
    }

    // An exception reaches the caller as it was thrown.
    static void Call(object target, MethodInfo method, object[]? arguments) =>
        method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
}
