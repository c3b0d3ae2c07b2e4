using System.Collections;

namespace Brenk;

public static class Util
{
    public static string GetPid() => Host.PlayerId();

    /// <summary>Reports an error of a screen, a press or what scripts set up, and tells the scripts. Only on the main thread; all else goes to <see cref="UtilReport"/>.</summary>
    public static void ReportError(Exception ex)
    {
        Scripts.Call("Starter.CSToLua", 0, "");
        Logger.LogError("error pid " + GetPid());
        UtilReport.ReportError(ex);
    }

    /// <summary>The data as a Lua table of that name.</summary>
    public static string Json2Lua(IDictionary data, string tableKey)
    {
        var writer = new Json2LuaSerializer();
        writer.SerializeValue(data);
        return $"{tableKey} = {writer}";
    }

    /// <summary>Whether a point lies in a rectangle on the ground, its edge included.</summary>
    public static bool PointInRect(Vector3 point, Vector3 center, float w, float h) =>
        center.X - w / 2 <= point.X && point.X <= center.X + w / 2 && center.Z - h / 2 <= point.Z && point.Z <= center.Z + h / 2;

    public static double DateDiffBySeconds(DateTime DateTime1, DateTime DateTime2) => Math.Abs((DateTime1 - DateTime2).TotalSeconds);
}
