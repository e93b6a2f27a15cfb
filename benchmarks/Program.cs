// Hands the arguments to BenchmarkRunner and returns its result as the exit code.
return Tilewind.Benchmarks.BenchmarkRunner.Run(args);
