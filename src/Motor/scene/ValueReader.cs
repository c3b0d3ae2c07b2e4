/*
 * Turns JSON into objects by reflection: Fill looks up a member for each key, Read makes a value
 * of that member's type, and for nested objects and lists the two call each other. Failures rise
 * as exceptions to the nearest Try, which wraps each key, list item and signal call, so a bad one
 * costs only itself. Whoever calls Read directly gets the exception instead. The place grows on
 * the way down, as in "body.sizes[2]", and serves only the log.
 */
using System.Collections;
using System.Text.Json;

namespace Motor;

/// <summary>Turns the values of one file into values of our classes. What is wrong in it is logged with its place and left out.</summary>
internal sealed class ValueReader(string file, SceneObject? root)
{
    /// <summary>
    /// Types with a written form of their own, found by exact type. In the vector entries "is var
    /// n" matches whatever comes and only names the array, so the default behind it is not reached;
    /// a wrong count has already thrown in Numbers.
    /// </summary>
    static readonly Dictionary<Type, Func<JsonElement, object>> simple = new()
    {
        [typeof(bool)] = json => json.GetBoolean(),
        [typeof(int)] = ReadInt,
        [typeof(long)] = json => json.GetInt64(),
        [typeof(float)] = json => json.GetSingle(),
        [typeof(double)] = json => json.GetDouble(),
        [typeof(string)] = json => json.GetString()!,
        [typeof(Vector2)] = json => Numbers(json, 2) is var n ? new Vector2(n[0], n[1]) : default,
        [typeof(Vector3)] = json => Numbers(json, 3) is var n ? new Vector3(n[0], n[1], n[2]) : default,
        [typeof(Vector4)] = json => Numbers(json, 4) is var n ? new Vector4(n[0], n[1], n[2], n[3]) : default,
        [typeof(Rect)] = json => Numbers(json, 4) is var n ? new Rect(n[0], n[1], n[2], n[3]) : default,
        [typeof(Quaternion)] = json => Angles.ToRotation(Numbers(json, 3) is var n ? new Vector3(n[0], n[1], n[2]) : default),
        [typeof(Color)] = json => ReadColor(json),
        [typeof(Color32)] = json => ReadColor(json).ToBytes(),
        [typeof(Curve)] = ReadCurve,
        [typeof(Gradient)] = ReadGradient,
    };

    /// <summary>Sets all members that the JSON object names.</summary>
    public void Fill(object target, JsonElement json, string place)
    {
        // Each key has its own Try, so those after a bad one are still set. They are set in the
        // order of the file, and a key that stands twice is set twice.
        foreach (var property in json.EnumerateObject())
            if (property.Name != "type")        // the class itself
                Try(Below(place, property.Name), at => Set(target, property, at));
    }

    /// <summary>Throws a <see cref="FormatException"/> for what doesn't suit the type.</summary>
    public object? Read(JsonElement json, Type type, string place)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        try
        {
            if (json.ValueKind == JsonValueKind.Null)
                return type.IsValueType ? Activator.CreateInstance(type) : null;
            // This has to come before the checks of the JSON kind: otherwise a string member's
            // text would be looked up as an asset, and the array of a Vector3 would be read as a
            // list.
            if (simple.TryGetValue(type, out var read))
                return read(json);
            // A number is taken even if the enum has no name for it; a name is matched in any case
            // of letters.
            if (type.IsEnum)
                return json.ValueKind == JsonValueKind.Number ? Enum.ToObject(type, json.GetInt32()) : Enum.Parse(type, json.GetString()!, ignoreCase: true);
            if (json.ValueKind == JsonValueKind.String)
                return Find(json.GetString()!, type);
            if (json.ValueKind == JsonValueKind.Array)
                return ReadList(json, type, place);
            return ReadPlain(json, type, place);
        }
        catch (Exception e) when (e is InvalidOperationException or ArgumentException or MissingMethodException)
        {
            // These three come from a JSON value of the wrong kind, an unknown enum name or a
            // class that can't be made without arguments. Other exceptions pass through as they
            // are.
            throw new FormatException($"{json.GetRawText()} is no {type.Name}", e);
        }
    }

    /// <summary>Does one thing of the file; when it can't be done, the log tells where, and the rest goes on.</summary>
    public void Try(string place, Action<string> act)
    {
        // The place is handed on to the action, so that nested reads can add to it. A damaged
        // asset is passed over without a log entry, a FormatException gives its message only, and
        // anything else is logged with the exception itself.
        try
        {
            act(place);
        }
        catch (DamagedAssetException)
        {
        }
        catch (FormatException e)
        {
            Log.Error($"{file}: {place}: {e.Message}");
        }
        catch (Exception e)
        {
            Log.Error($"{file}: {place}: {e.Message}", e);
        }
    }

    /// <summary>"@path" is an object of this template, "@" its root.</summary>
    public SceneObject FindObject(string path)
    {
        if (root == null)
            throw new FormatException($"\"{path}\" can only stand in a template");
        return (path == "@" ? root : root.Find(path[1..])) ?? throw new FormatException($"there is no object \"{path}\"");
    }

    public static string Below(string place, string name) => place == "" ? name : $"{place}.{name}";

    void Set(object target, JsonProperty property, string place)
    {
        var member = TemplateMembers.Of(target.GetType()).Find(property.Name) ??
            throw new FormatException($"{target.GetType().Name} has no such field");
        // A signal that is already there is kept and gets the calls in addition to those it has.
        // This also serves signals without a setter, which TemplateMembers lets through.
        if (member.Get(target) is ISignal signal)
            AddCalls(signal, property.Value, place);
        else
            member.Set(target, Read(property.Value, member.Type, place));
    }

    void AddCalls(ISignal signal, JsonElement json, string place)
    {
        foreach (var call in Items(json))
            Try(place, _ =>
            {
                var text = call.GetString()!;
                var colon = text.LastIndexOf(':');
                if (colon < 0 || !text.StartsWith('@'))
                    throw new FormatException($"\"{text}\" is no \"@path:Method\"");
                signal.Add(new NamedCall(FindObject(text[..colon]), text[(colon + 1)..]));
            });
    }

    object Find(string text, Type type)
    {
        var found = text.StartsWith('@') ? FindObject(text) : Assets.Find(text) ??
            throw (Assets.IsDamaged(text) ? new DamagedAssetException() : new FormatException($"there is no asset \"{text}\""));
        if (type.IsInstanceOfType(found))
            return found;

        return (found as SceneObject)?.Components.FirstOrDefault(type.IsInstanceOfType) ??
            throw new FormatException($"\"{text}\" is no {type.Name}");
    }

    object ReadList(JsonElement json, Type type, string place)
    {
        var itemType = type.IsArray ? type.GetElementType()! : type.GetGenericArguments().FirstOrDefault() ??
            throw new FormatException($"a list is no {type.Name}");
        // Items are gathered in a list first because failing ones are left out, and the final
        // length is known only at the end. The index counts the items of the file: if [1] fails,
        // [2] is still logged as [2] but lands at position 1.
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(itemType))!;
        var index = 0;
        foreach (var item in Items(json))
            Try($"{place}[{index++}]", at => list.Add(Read(item, itemType, at)));
        if (!type.IsArray)
            return list;

        var array = Array.CreateInstance(itemType, list.Count);
        list.CopyTo(array, 0);
        return array;
    }

    object ReadPlain(JsonElement json, Type type, string place)
    {
        // The value stays boxed as an object while it is filled; unboxed, a struct would be filled
        // as a copy and lose its members. JSON that is no object, such as a number, fails in Fill,
        // and Read reports it.
        var value = Activator.CreateInstance(type)!;
        Fill(value, json, place);
        return value;
    }

    static JsonElement.ArrayEnumerator Items(JsonElement json) =>
        json.ValueKind == JsonValueKind.Array ? json.EnumerateArray() : throw new FormatException($"{json.GetRawText()} is no list");

    /// <summary>A number, a layer by its name, or a mask of several layers.</summary>
    static object ReadInt(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.Array => Layers.Mask([.. json.EnumerateArray().Select(name => name.GetString()!)]),
        JsonValueKind.String => Layers.Number(json.GetString()!) is >= 0 and var layer ? layer : throw new FormatException($"there is no layer {json}"),
        _ => json.GetInt32()
    };

    static float[] Numbers(JsonElement json, int count) =>
        Items(json).Select(item => item.GetSingle()).ToArray() is var numbers && numbers.Length == count
            ? numbers
            : throw new FormatException($"{json.GetRawText()} should be {count} numbers");

    static Color ReadColor(JsonElement json)
    {
        if (json.ValueKind == JsonValueKind.String)
            return Color.Parse(json.GetString()!);

        // Any length but 3 is checked against 4, so two or five numbers are refused. With three,
        // alpha is 1.
        var n = Numbers(json, json.GetArrayLength() == 3 ? 3 : 4);
        return new Color(n[0], n[1], n[2], n.Length == 4 ? n[3] : 1);
    }

    static object ReadCurve(JsonElement json)
    {
        var curve = new Curve();
        // A key is [time, value] or has two tangents behind these: [0, 1] gets 0 for both, [0, 1,
        // 2, 3] gets 2 and 3. There is no Try around a key, so one bad key loses the whole curve.
        foreach (var key in Items(json))
            curve.Add(Numbers(key, key.GetArrayLength() == 2 ? 2 : 4) is [var time, var value, .. var tangents]
                ? new CurveKey(time, value, tangents.FirstOrDefault(), tangents.LastOrDefault())
                : default);
        return curve;
    }

    static object ReadGradient(JsonElement json)
    {
        var gradient = new Gradient();
        // A stop is a place and a colour, as in [0.5, [1, 0, 0]]. As with curves, one bad stop
        // loses the whole gradient.
        foreach (var stop in Items(json))
            gradient.Add(stop[0].GetSingle(), ReadColor(stop[1]));
        return gradient;
    }
}
