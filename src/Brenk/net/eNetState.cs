namespace Brenk;

public enum eNetState
{
    Null = 0,
    ConnectSucess = 2,
    Disconnect = 5,
    Connecting = 7,
}
