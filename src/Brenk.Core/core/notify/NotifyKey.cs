using System.Runtime.CompilerServices;

namespace Brenk;

static class NotifyKey
{
    /// <summary>The key of the field that it is written to.</summary>
    public static int Of([CallerMemberName] string name = "") => TextHash.Of(name);
}
