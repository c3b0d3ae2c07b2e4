namespace Brenk;

[Lua]
public delegate void NotifyHandler(int key);

public delegate void NotifyHandler<T>(int key, T data);
