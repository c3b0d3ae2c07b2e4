using System.Reflection;

namespace Motor.Lua;

/// <summary>Lets a script's function stand where C# expects a delegate with up to three parameters.</summary>
sealed class Callback(LuaFunction function)
{
    void Run() => function.Call();
    void Run1<A>(A a) => function.Call(a);
    void Run2<A, B>(A a, B b) => function.Call(a, b);
    void Run3<A, B, C>(A a, B b, C c) => function.Call(a, b, c);

    R? Get<R>() => function.Call<R>();
    R? Get1<A, R>(A a) => function.Call<R>(a);
    R? Get2<A, B, R>(A a, B b) => function.Call<R>(a, b);
    R? Get3<A, B, C, R>(A a, B b, C c) => function.Call<R>(a, b, c);

    /// <summary>The method above that fits a type of delegates, null when none does.</summary>
    public static MethodInfo? MethodFor(Type type)
    {
        if (type.GetMethod("Invoke") is not { } invoke)
            return null;

        var types = invoke.GetParameters().Select(parameter => parameter.ParameterType).ToList();
        if (types.Count > 3 || types.Any(IsStrange))
            return null;

        var name = invoke.ReturnType == typeof(void) ? nameof(Run) : nameof(Get);
        if (types.Count > 0)
            name += types.Count;
        if (invoke.ReturnType != typeof(void))
            types.Add(invoke.ReturnType);

        var method = typeof(Callback).GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic)!;
        return types.Count == 0 ? method : method.MakeGenericMethod([.. types]);
    }

    static bool IsStrange(Type type) => type.IsByRef || type.IsByRefLike || type.IsPointer;
}
