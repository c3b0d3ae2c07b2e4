using Xunit.Sdk;
using Xunit.v3;

namespace Brenk.Tests;

/// <summary>
/// The tests run in the same order on every machine, and in another one with a seed, "Brenk.Tests :7": that finds those
/// which leave something behind for others.
/// </summary>
/// <remarks>The running game fills the singletons with all it has, so what is tested without it comes first.</remarks>
public sealed class Order : ITestCollectionOrderer, ITestClassOrderer, ITestMethodOrderer, ITestCaseOrderer
{
    static readonly string[] Late = [RunningGame.Collection, CallTests.Collection];
    static readonly bool HasSeed = Environment.GetCommandLineArgs().Any(argument => argument.StartsWith(':'));

    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> collections) where T : ITestCollection =>
        [.. Shuffle(collections, collection => collection.TestCollectionDisplayName).OrderBy(collection => Array.IndexOf(Late, collection.TestCollectionDisplayName))];

    public IReadOnlyCollection<T?> OrderTestClasses<T>(IReadOnlyCollection<T?> classes) where T : notnull, ITestClass =>
        Shuffle(classes, type => type?.TestClassName);

    public IReadOnlyCollection<T?> OrderTestMethods<T>(IReadOnlyCollection<T?> methods) where T : notnull, ITestMethod =>
        Shuffle(methods, method => method?.MethodName);

    public IReadOnlyCollection<T> OrderTestCases<T>(IReadOnlyCollection<T> cases) where T : notnull, ITestCase =>
        Shuffle(cases, test => test.TestCaseDisplayName);

    static T[] Shuffle<T>(IEnumerable<T> all, Func<T, string?> name)
    {
        var sorted = all.OrderBy(name, StringComparer.Ordinal).ToArray();
        if (HasSeed)
            new Random(Randomizer.Seed).Shuffle(sorted);
        return sorted;
    }
}
