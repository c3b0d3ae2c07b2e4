namespace Brenk;

// The line to the game server.
public static partial class UtilLua
{
    static CompNetwork Network => Gamer.Get<CompNetwork>()!;

    /// <summary>The function that hears every message and whether the line stands.</summary>
    public static void SetNetFunction(LuaFunction function) => Facade.SetNetFunction(function);

    public static void NetConnect(string ip, int port) => Network.Connect(ip, port);
    public static void NetShutdown() => Network.Close();
    public static void NetSend(string typeName, byte[] datas) => Network.Send(typeName, datas);

    /// <summary>Sends again what the server has not answered.</summary>
    public static void ReConnect() => NetReconnection.ReConnect();

    /// <summary>Forgets what it has not answered.</summary>
    public static void Logout() => NetReconnection.Clear();

    /// <summary>Kept for scripts: there is nothing to clear.</summary>
    public static void NetClearData() { }
}
