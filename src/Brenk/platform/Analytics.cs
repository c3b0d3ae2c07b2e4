using System.Globalization;
using System.Net;

namespace Brenk;

/// <summary>Tells a server of the game's owner what players do. Nobody is told anything unless it is switched on and has an address.</summary>
static class Analytics
{
    const int TimeOut = 30;

    /// <summary>Names and values take turns.</summary>
    public static void Send(string what, params object?[] fields)
    {
        if (!GameSettings.IsAnalytics || GameSettings.AnalyticsServer == "")
            return;

        var form = new object?[] { "event", what }.Concat(fields).Select(field => WebUtility.UrlEncode(Convert.ToString(field, CultureInfo.InvariantCulture)))
            .Chunk(2).Select(field => $"{field[0]}={field[1]}");
        Gamer.Get<CompHttp>()!.Post(GameSettings.AnalyticsServer, string.Join('&', form), _ => { }, eHttpResultType.String, TimeOut);
    }
}
