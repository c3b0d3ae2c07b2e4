using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Motor;

/// <summary>Libraries of the system that the engine can do without. Each is looked for when it is first used.</summary>
internal static class SystemLibraries
{
    public const string Vpx = "vpx", Lame = "mp3lame";

    // Their files are named after versions that differ from system to system.
    static readonly Dictionary<string, string[]> Files = new()
    {
        [Vpx] = ["libvpx.so.7", "libvpx.so.9", "libvpx.so.8", "libvpx.so.11", "libvpx.so.10", "libvpx.so.6", "libvpx.so", "libvpx.dylib", "libvpx-1.dll", "vpx.dll"],
        [Lame] = ["libmp3lame.so.0", "libmp3lame.so", "libmp3lame.dylib", "libmp3lame.dll"],
    };

#pragma warning disable CA2255 // the engine has no other moment that is surely before the first call into them
    [ModuleInitializer]
#pragma warning restore CA2255
    internal static void Register() => NativeLibrary.SetDllImportResolver(typeof(SystemLibraries).Assembly, Find);

    static nint Find(string name, Assembly assembly, DllImportSearchPath? path)
    {
        foreach (var file in Files.GetValueOrDefault(name) ?? [])
        {
            if (NativeLibrary.TryLoad(file, assembly, path, out var library))
                return library;
        }

        return 0;
    }
}
