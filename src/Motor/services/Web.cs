using System.Net.NetworkInformation;

namespace Motor;

/// <summary>The way to the network, or to whatever stands in for it.</summary>
public static class Web
{
    const int HeadlessPatience = 500;
    static readonly TimeSpan LookAgain = TimeSpan.FromSeconds(2);

    static readonly HttpMessageHandler network = new SocketsHttpHandler
    {
        ConnectTimeout = TimeSpan.FromSeconds(2),
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    };
    static HttpMessageHandler transport = network;
    static HttpClient client = new(transport, disposeHandler: false);
    static bool hasNetwork;
    static long lookedAt;

    /// <summary>Every HTTP call of the program goes through it; tests and games without a server put their own here.</summary>
    public static HttpMessageHandler Transport
    {
        get => transport;
        set
        {
            transport = value;
            client = new HttpClient(value, disposeHandler: false);
        }
    }

    public static bool IsReachable => transport != network || HasNetwork();

    /// <summary>Fetches an address with http, https or file://, or a plain path.</summary>
    public static WebRequest Get(string address)
    {
        var request = new WebRequest();
        var answer = Task.Run(() => request.Fetch(client, address));
        Loading.Run(answer, request.Finish, HeadlessPatience);
        return request;
    }

    internal static void Reset() => Transport = network;

    // Asking the system takes a while, and games ask every frame.
    static bool HasNetwork()
    {
        if (lookedAt == 0 || TimeSpan.FromMilliseconds(Environment.TickCount64 - lookedAt) > LookAgain)
        {
            lookedAt = Environment.TickCount64;
            hasNetwork = NetworkInterface.GetIsNetworkAvailable();
        }

        return hasNetwork;
    }
}
