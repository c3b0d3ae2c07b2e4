using Brenk.Tests;
using Xunit.Sdk;
using Xunit.v3;

// The game's singletons live as long as the process, so its tests run one after the other.
[assembly: Parallelization(Mode = ParallelMode.None)]
[assembly: TestCollectionOrderer(typeof(Order)), TestClassOrderer(typeof(Order)), TestMethodOrderer(typeof(Order)), TestCaseOrderer(typeof(Order))]
