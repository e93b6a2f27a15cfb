namespace Tilewind.Match3.Simulation;

/// <summary>Thrown when a board does not come to rest.</summary>
public sealed class InfiniteLoopException(string message) : Exception(message);
