using System.Numerics;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;
using static Motor.Lua.Native;

namespace Motor.Lua;

/// <summary>
/// What scripts ask in every frame: members that give a number, a truth value or a place. One that is asked often is compiled,
/// and from then on its answer needs no object of its own.
/// </summary>
sealed class Shortcut(MemberInfo member)
{
    const int Often = 100;

    delegate void Body(LuaState lua, ref object? first);

    Body? body;
    int calls;

    /// <summary>Null for members with other answers.</summary>
    public static Shortcut? For(MemberInfo member) => Result(member) is { } type && Push(type) != null && member.DeclaringType is { IsValueType: false } ? new(member) : null;

    /// <summary>Runs the member and pushes its answer. False: it has not been asked often yet, and nothing ran.</summary>
    /// <param name="first">The object that it belongs to, with the arguments behind it.</param>
    public bool TryCall(LuaState lua, ref object? first)
    {
        if (body == null)
        {
            if (++calls < Often)
                return false;
            body = Compile();
        }

        body(lua, ref first);
        return true;
    }

    static Type? Result(MemberInfo member) => member is MethodInfo method ? method.ReturnType : (member as FieldInfo)?.FieldType;

    static MethodInfo? Push(Type type)
    {
        if (type == typeof(int) || type == typeof(float))
            type = typeof(double);
        return type == typeof(double) || type == typeof(bool) || type == typeof(Vector2) || type == typeof(Vector3)
            ? typeof(Shortcut).GetMethod(nameof(Give), BindingFlags.Static | BindingFlags.NonPublic, [typeof(LuaState), type])
            : null;
    }

    static void Give(LuaState lua, double value) => lua_pushnumber(lua.L, value);
    static void Give(LuaState lua, bool value) => lua_pushboolean(lua.L, value ? 1 : 0);
    static void Give(LuaState lua, Vector2 value) => Values.PushVector(lua, Kind.Vector2, value.X, value.Y, 0, 0);
    static void Give(LuaState lua, Vector3 value) => Values.PushVector(lua, Kind.Vector3, value.X, value.Y, value.Z, 0);

    Body Compile()
    {
        var made = new DynamicMethod(member.Name, null, [typeof(LuaState), typeof(object).MakeByRefType()], typeof(Shortcut), skipVisibility: true);
        var code = made.GetILGenerator();
        var type = Result(member)!;
        code.Emit(OpCodes.Ldarg_0);
        if (member is MethodInfo method)
        {
            Type[] parameters = [.. method.IsStatic ? Type.EmptyTypes : [method.DeclaringType!], .. method.GetParameters().Select(parameter => parameter.ParameterType)];
            for (var i = 0; i < parameters.Length; i++)
                Load(code, i, parameters[i]);
            code.Emit(method.IsStatic ? OpCodes.Call : OpCodes.Callvirt, method);
        }
        else
        {
            var field = (FieldInfo)member;
            if (!field.IsStatic)
                Load(code, 0, field.DeclaringType!);
            code.Emit(field.IsStatic ? OpCodes.Ldsfld : OpCodes.Ldfld, field);
        }

        if (type == typeof(int) || type == typeof(float))
            code.Emit(OpCodes.Conv_R8);
        code.Emit(OpCodes.Call, Push(type)!);
        code.Emit(OpCodes.Ret);
        return made.CreateDelegate<Body>();
    }

    static void Load(ILGenerator code, int index, Type type)
    {
        code.Emit(OpCodes.Ldarg_1);
        code.Emit(OpCodes.Ldc_I4, index * Unsafe.SizeOf<object>());
        code.Emit(OpCodes.Conv_I);
        code.Emit(OpCodes.Add);
        code.Emit(OpCodes.Ldind_Ref);
        code.Emit(OpCodes.Unbox_Any, type);         // a mere cast for classes
    }
}
