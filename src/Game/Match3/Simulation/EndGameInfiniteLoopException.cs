namespace Tilewind.Match3.Simulation;

/// <summary>The end of a won level does not finish.</summary>
public sealed class EndGameInfiniteLoopException(string message) : Exception(message);
