using Builder;

namespace Motor.Tests;

/// <summary>Content that goes with the test, and what the builder says of it.</summary>
public abstract class BuilderTest : IDisposable
{
    protected readonly string folder = Directory.CreateTempSubdirectory("builder").FullName;
    protected readonly Problems problems = new();
    protected readonly Output output;

    protected BuilderTest() => output = new Output(folder, problems);

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
