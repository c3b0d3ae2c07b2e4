/*
 * Counts up from 1 to give each new SComponent its AutoId.
 */
namespace Brenk;

public static class IdGenerator
{
    static long mId = 1;

    public static long GetId() => mId++;
}
