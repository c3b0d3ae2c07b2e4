if (args is [StartBench.BareArgument])
    return StartBench.OpenWindow();

// Measures the paths that matter, each beside what it is compared with: the best of five passes, all in one run.
EngineBench.Run();
StartBench.Run();
return 0;
