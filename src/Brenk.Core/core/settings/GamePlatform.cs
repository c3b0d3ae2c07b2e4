/*
 * UtilPlatform picks one of these once, from the running system, with Windows as the fallback.
 */
namespace Brenk;

public enum GamePlatform
{
    Windows,
    OSX,
    Android,
    iOS,
}
