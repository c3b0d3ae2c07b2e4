using System.Reflection;

namespace Brenk.Tests;

/// <summary>
/// Scripts call every function that is made for them, with plain values and with each of them missing in turn. Some don't do
/// what they are asked, but say why.
/// What this leaves of the game is of no use to other tests, so it comes last.
/// </summary>
[Collection(Collection)]
public class CallTests(RunningGame game)
{
    public const string Collection = "the last game";

    // What a script reads when nobody has thought of its call.
    static readonly string[] Speechless = ["Object reference not set", "Value cannot be null", "invalid arguments", "Specified cast"];

    [Fact]
    public void EachFunctionAnswers()
    {
        game.Run("""
            Values = {}
            function Nothing() end
            function Ask(name, count)
              local values = {}
              for i = 1, count do values[i] = Values['v' .. i] end
              return select(2, pcall(Brenk.UtilLua[name], unpack(values, 1, count)))
            end
            """);
        using var ask = LuaMgr.Instance.GetFunction("Ask")!;
        using var given = LuaMgr.Instance.GetTable("Values")!;
        var faults = new List<string>();
        foreach (var method in typeof(UtilLua).GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly).Where(method => !method.IsSpecialName))
        {
            var types = method.GetParameters().Where(parameter => !parameter.IsDefined(typeof(ParamArrayAttribute))).Select(parameter => parameter.ParameterType).ToArray();
            for (var missing = -1; missing < types.Length; missing++)
            {
                if (missing >= 0 && types[missing].IsValueType)
                    continue;

                for (var i = 0; i < types.Length; i++)
                    given.Set($"v{i + 1}", i == missing ? null : Plain(types[i]));
                if (ask.Call<object>(method.Name, types.Length) is string answer && Speechless.Any(answer.Contains))
                    faults.Add($"{method.Name}, {missing}: {answer}");
            }

            game.Step();
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    static object? Plain(Type type)
    {
        if (type == typeof(string))
            return "tea";
        if (type == typeof(LuaFunction))
            return LuaMgr.Instance.GetFunction("Nothing");
        if (type == typeof(LuaTable))
            return LuaMgr.Instance.GetTable("Texts");
        if (type == typeof(SceneObject))
            return new SceneObject("plain");
        if (type == typeof(LuaPanel))
            return null;        // only the game makes them
        if (type == typeof(TouchLayerLua))
            return new TouchLayerLua(1, LuaMgr.Instance.GetTable("Texts")!);
        if (type.IsAssignableTo(typeof(Component)) && !type.IsAbstract)
            return new SceneObject("plain").Add(type.Name);
        return type.IsValueType || type.GetConstructor([]) != null ? Activator.CreateInstance(type) : null;
    }
}

[CollectionDefinition(CallTests.Collection)]
public sealed class LastGameCollection : ICollectionFixture<RunningGame>;
