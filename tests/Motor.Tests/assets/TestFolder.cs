using System.IO.Compression;
using System.Text;

namespace Motor.Tests;

/// <summary>A folder of files that goes with the test.</summary>
sealed class TestFolder : IDisposable
{
    public string Place { get; } = Directory.CreateTempSubdirectory("motor-test-").FullName;

    public string this[string path] => Path.Combine(Place, path);

    public TestFolder With(string path, string text) => With(path, Encoding.UTF8.GetBytes(text));

    public TestFolder With(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(this[path])!);
        File.WriteAllBytes(this[path], bytes);
        return this;
    }

    /// <summary>Packs the files of a folder into a bundle beside it.</summary>
    public string Pack(string folder)
    {
        var file = this[folder + ".motor3d"];
        ZipFile.CreateFromDirectory(this[folder], file);
        return file;
    }

    public void Dispose() => Directory.Delete(Place, recursive: true);
}
