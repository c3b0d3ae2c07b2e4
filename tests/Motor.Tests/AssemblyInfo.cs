using Xunit.Sdk;
using Xunit.v3;

// There is one engine per process, so the tests that step it run one after the other.
[assembly: Parallelization(Mode = ParallelMode.None)]
