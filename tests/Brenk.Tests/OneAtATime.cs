// The game's singletons live as long as the process, so its tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
