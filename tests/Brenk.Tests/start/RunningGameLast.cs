using Xunit.Sdk;
using Xunit.v3;

namespace Brenk.Tests;

/// <summary>The running game fills the singletons with all it has, so what is tested without it comes first.</summary>
public sealed class RunningGameLast : ITestCollectionOrderer
{
    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> testCollections) where T : ITestCollection =>
        [.. DefaultTestCollectionOrderer.Instance.OrderTestCollections(testCollections).OrderBy(collection => collection.TestCollectionDisplayName == RunningGame.Collection)];
}
