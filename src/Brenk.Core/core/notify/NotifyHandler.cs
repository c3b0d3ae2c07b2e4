/*
 * Declares the listener signatures; receiving the key lets one method serve several.
 */
namespace Brenk;

[Lua]
public delegate void NotifyHandler(int key);

public delegate void NotifyHandler<in T>(int key, T data);
