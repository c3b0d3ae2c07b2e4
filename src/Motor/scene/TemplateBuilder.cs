/*
 * Turns the JSON of one template file into a tree of objects. The constructor first makes the
 * root, as a copy of the template under "from" or through Templates.Make, and Shape then lays the
 * file's values over it, going down child by child. Components are only attached or matched on the
 * way and wait in a list, which is filled after the last object stands. Most values are read
 * inside the reader's Try, together with their place in the file.
 */
using System.Text.Json;

namespace Motor;

/// <summary>Builds a template out of its file.</summary>
internal sealed class TemplateBuilder
{
    // Templates made of templates grow fast: ten of ten of ten ...
    const int MostObjects = 20_000, MostLevels = 256;

    static readonly HashSet<string> keys = ["name", "from", "active", "layer", "at", "turn", "scale", "rect", "components", "children"];

    // Fields may name objects that come later in the file, so they are read when the whole tree stands.
    readonly List<(Component Component, JsonElement Json, string Place)> unfilled = [];
    readonly ValueReader reader;
    readonly SceneObject root;
    int copied;

    TemplateBuilder(string file, JsonElement json)
    {
        // The root can be a copy itself, so its "from" is read before there is a root to hand to a
        // reader.
        var start = new ValueReader(file, null);
        root = Origin(json, start)?.CloneAsTemplate() ?? Templates.Make(Path.GetFileNameWithoutExtension(file));
        reader = new ValueReader(file, root);
        Shape(root, json, "");
        foreach (var (component, values, place) in unfilled)
            reader.Fill(component, values, place);
    }

    public static SceneObject Build(string file, JsonElement json) => new TemplateBuilder(file, json).root;

    SceneObject? Origin(JsonElement json, ValueReader reader)
    {
        SceneObject? origin = null;
        if (json.TryGetProperty("from", out var from))
        {
            reader.Try("from", place =>
            {
                var found = (SceneObject?)reader.Read(from, typeof(SceneObject), place);
                if (found != null)
                    Count(found, 1);
                // Set last, so an origin that Count refuses is not cloned.
                origin = found;
            });
        }

        return origin;
    }

    /// <summary>
    /// Adds up over all origins of one file, while the level starts at 1 for each. An origin of
    /// 9,000 objects passes twice, making 18,000; the third use throws at the 20,001st object,
    /// before anything of it is cloned.
    /// </summary>
    void Count(SceneObject o, int level)
    {
        copied++;
        if (copied > MostObjects || level > MostLevels)
            throw new FormatException($"a template has at most {MostObjects} objects on {MostLevels} levels");

        foreach (var child in o.Children)
            Count(child, level + 1);
    }

    void Shape(SceneObject o, JsonElement json, string place)
    {
        foreach (var property in json.EnumerateObject())
            if (!keys.Contains(property.Name))
                reader.Try(ValueReader.Below(place, property.Name), _ => throw new FormatException("objects have no such key"));

        Read<string>(json, place, "name", name => o.Name = name);
        Read<bool>(json, place, "active", active => o.Active = active);
        Read<int>(json, place, "layer", layer => o.Layer = layer);
        if (json.TryGetProperty("rect", out var rect))
            ShapeRect(o, rect, ValueReader.Below(place, "rect"));
        // Has to follow "rect", because Put treats an object with a rectangle differently.
        Read<Vector3>(json, place, "at", at => Put(o, at));
        Read<Vector3>(json, place, "turn", turn => o.LocalEuler = turn);
        Read<Vector3>(json, place, "scale", scale => o.LocalScale = scale);

        AddComponents(o, json, place);
        AddChildren(o, json, place);
    }

    void ShapeRect(SceneObject o, JsonElement json, string place)
    {
        // A rectangle that came with the origin is changed in place and keeps what the file leaves
        // out.
        var rect = o.Rect ?? new UIRect { AnchoredPosition = Vector2.Zero };
        Read<Vector4>(json, place, "anchors", a => (rect.AnchorMin, rect.AnchorMax) = (new Vector2(a.X, a.Y), new Vector2(a.Z, a.W)));
        Read<Vector2>(json, place, "pivot", pivot => rect.Pivot = pivot);
        Read<Vector2>(json, place, "size", size => rect.SizeDelta = size);
        Read<Vector4>(json, place, "offsets", a => (rect.OffsetMin, rect.OffsetMax) = (new Vector2(a.X, a.Y), new Vector2(a.Z, a.W)));
        if (o.Rect == null)
            o.Attach(rect);
    }

    static void Put(SceneObject o, Vector3 at)
    {
        if (o.Rect == null)
        {
            o.LocalPosition = at;
            return;
        }

        o.Rect.AnchoredPosition = new Vector2(at.X, at.Y);
        // Setting LocalPosition would also call Moved on the rectangle; this way only the depth
        // changes.
        o.PlaceByLayout(o.LocalPosition with { Z = at.Z });
    }

    // The first of a class lies over the first that came with the origin, and so on.
    void AddComponents(SceneObject o, JsonElement json, string place)
    {
        var present = o.Components.ToList();
        foreach (var (values, at) in Items(json, place, "components"))
            reader.Try(at, _ =>
            {
                var name = values.TryGetProperty("type", out var type) ? type.GetString()! : "";
                var component = present.Find(c => c.GetType() == ComponentTypes.Find(name));
                if (component == null)
                {
                    component = ComponentTypes.Make(name) ?? throw new FormatException($"there is no component \"{name}\"");
                    // Attach instead of Add, so that neither Create nor TurnOn is called on it
                    // here.
                    o.Attach(component);
                }

                // Each one is matched once: with two of a class from the origin and three in the
                // file, the first two are reused and the third is made.
                present.Remove(component);
                unfilled.Add((component, values, at));
            });
    }

    void AddChildren(SceneObject o, JsonElement json, string place)
    {
        // Taken before the loop, so an entry can only match a child that came with the origin, not
        // one made for an earlier entry. A matched child is shaped further and its "from" is not
        // looked at.
        var present = o.Children.ToList();
        foreach (var (values, at) in Items(json, place, "children"))
        {
            var name = values.TryGetProperty("name", out var text) ? text.GetString() : "";
            var child = present.Find(c => c.Name == name);
            if (child != null)
                present.Remove(child);
            else
                child = Origin(values, reader)?.CloneInto(o) ?? new SceneObject("", o);
            Shape(child, values, at);
        }
    }

    /// <summary>
    /// A missing key calls nothing, which leaves the value of the origin or the default standing.
    /// </summary>
    void Read<T>(JsonElement json, string place, string key, Action<T> use)
    {
        if (json.TryGetProperty(key, out var value))
            reader.Try(ValueReader.Below(place, key), at => use((T)reader.Read(value, typeof(T), at)!));
    }

    /// <summary>
    /// The index counts from 0, so the place of the third item ends in [2].
    /// </summary>
    static IEnumerable<(JsonElement Json, string Place)> Items(JsonElement json, string place, string key) =>
        json.TryGetProperty(key, out var list) ? list.EnumerateArray().Select((item, i) => (item, $"{ValueReader.Below(place, key)}[{i}]")) : [];
}
