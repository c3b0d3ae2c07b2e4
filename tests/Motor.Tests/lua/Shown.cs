// Classes that the tests show to scripts, with what the binding must tell apart.
using System.Numerics;
using Motor.Lua;
using Motor.Maths;

namespace Motor.Tests.Shown
{
    /// <summary>
    /// The values have a gap and do not start at 0, so a mix-up of value and position would show:
    /// scripts see Fire as 7.
    /// </summary>
    [Lua]
    public enum Element { Water = 1, Fire = 7 }

    [Lua]
    public delegate int Sum(int a, int b);

    /// <summary>A singleton of the kind whose generic base scripts see, too.</summary>
    public class Single<T> where T : new()
    {
        /// <summary>
        /// Has no [Lua] itself; scripts reach it through Cache, both as S.Cache.Instance and under
        /// the base's own name, and must get the same object.
        /// </summary>
        public static T Instance { get; } = new();
    }

    [Lua]
    public sealed class Cache : Single<Cache>
    {
        public string GetStr(string key) => "<" + key + ">";
    }

    /// <summary>
    /// Without [Lua] and without a shown base: scripts can hold and print such an object, but
    /// Hidden is nil to them.
    /// </summary>
    public class Unshown
    {
        public string Hidden => "hidden";
        public override string ToString() => "an unshown object";
    }

    [Lua]
    public class Tower(int id, string name = "tower")
    {
        /// <summary>
        /// A constant, a readonly field, a static field and a static property stand side by side,
        /// because the binding reads them in different ways and must refuse writes to the first
        /// two.
        /// </summary>
        public const string Kind = "stone";
        public readonly int Id = id;
        public static int Built;
        public static float Speed { get; set; } = 1;

        public string Name { get; set; } = name;
        public Vector3 Place { get; set; }
        public Element Element { get; set; } = Element.Fire;
        /// <summary>
        /// Lets towers point to each other or to themselves, so that scripts can build rings of
        /// objects.
        /// </summary>
        public Tower? Next;
        /// <summary>
        /// Read by IsGone in Scripts: once true, scripts get an error when they use the tower's
        /// members, and the next Tick lets go of it.
        /// </summary>
        public bool IsDestroyed;
        /// <summary>
        /// Holds a Lua function from .NET, the half of a ring across the border that
        /// ADestroyedObjectFreesWhatItHolds needs.
        /// </summary>
        public LuaFunction? WhenHit;
        /// <summary>
        /// The setter is internal, so for scripts the property is read-only.
        /// </summary>
        public int Power { get; internal set; } = 5;

        public void Rename(string name) => Name = name;
        public Tower Self() => this;

        [Lua]
        public delegate void OnHit(Tower tower);

        /// <summary>
        /// Internal, so scripts must see nil here.
        /// </summary>
        internal int Secret() => 1;
    }

    /// <summary>
    /// Not marked with [Lua]; scripts see its objects as the shown base class Tower.
    /// </summary>
    public sealed class SmallTower(int id) : Tower(id, "small");

    [Lua]
    public static class TowerExtras
    {
        /// <summary>
        /// Called as tower:Shout('!') or as S.TowerExtras.Shout(tower, '!'); both ways must work.
        /// </summary>
        public static string Shout(this Tower tower, string end) => tower.Name.ToUpperInvariant() + end;

        /// <summary>
        /// The newer form of extension, which the binding must find as well as the one with "this".
        /// </summary>
        extension(Tower tower)
        {
            public string Whisper() => tower.Name.ToLowerInvariant() + "...";
        }
    }

    /// <summary>Functions that show what arrived, or hand out values of each kind.</summary>
    [Lua]
    public static class Api
    {
        public static readonly string Version = "1.0";

        /// <summary>
        /// Takes object, so the result shows which .NET type the binding picks when the parameter
        /// does not say: a Lua number becomes Double.
        /// </summary>
        public static string Show(object? value) => Text.Of(value);
        public static string Bool(bool value) => Text.Of(value);
        public static string Int(int value) => Text.Of(value);
        public static string Byte(byte value) => Text.Of(value);
        public static string Long(long value) => Text.Of(value);
        public static string ULong(ulong value) => Text.Of(value);
        public static string Float(float value) => Text.Of(value);
        public static string Str(string? value) => Text.Of(value);
        public static string Bytes(byte[] value) => Text.Of(value);
        public static string Enum(Element value) => Text.Of(value);
        public static string Vec2(Vector2 value) => Text.Of(value);
        public static string Vec3(Vector3 value) => Text.Of(value);
        public static string Col(Color value) => Text.Of(value);
        public static string Ints(int[] value) => Text.Of(value);
        public static string Names(List<string> value) => Text.Of(value);
        public static string Lists(IReadOnlyList<float[]> value) => Text.Of(value);
        public static string TypeName(Type type) => type.Name;
        public static string Tower(Tower? tower) => tower?.Name ?? "none";
        public static string Maybe(int? value) => Text.Of(value);

        /// <summary>
        /// Sends a value there and back, so a script can check that it gets the same table,
        /// function or type again.
        /// </summary>
        public static object? Same(object? value) => value;
        /// <summary>
        /// Takes the digits as text, since a Lua number could not carry a value such as
        /// 9007199254740993 into the call without rounding.
        /// </summary>
        public static long GiveLong(string digits) => long.Parse(digits);
        public static ulong GiveULong(string digits) => ulong.Parse(digits);
        public static byte[] GiveBytes() => [0, 65, 255];
        public static Vector3 GiveVector() => new(1, 2.5f, -3);
        public static Color GiveColor() => new(1, 0.5f, 0);
        public static Element GiveEnum() => Element.Fire;
        public static int[] GiveList() => [3, 1, 2];
        public static Dictionary<string, object> GiveTree() => new() { ["hp"] = 7, ["names"] = new List<object?> { "a", null, "c" } };
        /// <summary>
        /// Puts "core" inside as many arrays as depth says: GiveNested(2) is [["core"]].
        /// </summary>
        public static object GiveNested(int depth) => depth == 0 ? "core" : new object[] { GiveNested(depth - 1) };
        /// <summary>
        /// The list contains itself, so a conversion that just follows the items would not end; the
        /// binding has to raise an error.
        /// </summary>
        public static object GiveLoop() { var list = new List<object>(); list.Add(list); return list; }
        public static Unshown GiveUnshown() => new();
        public static Tower GiveSmall() => new SmallTower(3);

        // Forms, told apart by number and kinds.
        public static string Form(string key) => "text";
        public static string Form(int key) => "int";
        public static string Form(long key) => "long";
        public static string Form(string key, int times) => "text, int";
        /// <summary>
        /// With three arguments extra is 4, with four it is what the script gave: Form('a', 1, 1,
        /// 9) gives "extra 9".
        /// </summary>
        public static string Form(string key, int times, float scale, int extra = 4) => "extra " + extra;
        public static string Form(Color color, params object?[] rest) => "colour + " + Text.Of(rest);
        /// <summary>
        /// Takes what fits no other form, even a call without arguments, which gives "any []".
        /// </summary>
        public static string Form(params object?[] rest) => "any " + Text.Of(rest);

        public static int Add(int a, int b, Sum sum) => sum(a, b);
        public static bool Test(Predicate<Tower> test) => test(new Tower(1, "test"));
        /// <summary>
        /// The way from a script through .NET back into a script, which the tests nest to check
        /// errors, limits and depth.
        /// </summary>
        public static void Run(Action action) => action();
        public static void Call(LuaFunction function, object? value) { using (function) function.Call(value); }
        public static T Generic<T>(T value) => value;

        public static void Fail(string text) => throw new InvalidOperationException(text);
        public static void Wrap(LuaFunction function)
        {
            try
            {
                function.Call();
            }
            catch (LuaException e)
            {
                // Keeps the script's error as the inner one, so that the trace of the first fault
                // is not lost when the new exception goes back through Lua.
                throw new InvalidOperationException("wrapped", e);
            }
        }
    }

    static class Text
    {
        /// <summary>
        /// The order of the cases matters: strings and byte arrays are also sequences, and bool and
        /// enums are also IConvertible, so they must come before those. Numbers carry their type's
        /// name, which tells Int32 3 from Single 3, and lists call Of again for their items. What
        /// fits no case, such as a LuaTable, gives its type's name.
        /// </summary>
        public static string Of(object? value) => value switch
        {
            null => "none",
            string text => "'" + text + "'",
            byte[] bytes => Convert.ToHexString(bytes),
            bool flag => flag ? "yes" : "no",
            Element element => element.ToString(),
            Vector2 v => $"({v.X} {v.Y})",
            Vector3 v => $"({v.X} {v.Y} {v.Z})",
            Color c => $"({c.R} {c.G} {c.B} {c.A})",
            System.Collections.IEnumerable list => "[" + string.Join(' ', list.Cast<object?>().Select(Of)) + "]",
            IConvertible number => $"{number.GetType().Name} {number}",
            _ => value.GetType().Name,
        };
    }
}
