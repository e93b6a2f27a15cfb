namespace Tilewind.Match3.Simulation;

/// <summary>Thrown when the end sequence of a won level does not finish.</summary>
public sealed class EndGameInfiniteLoopException(string message) : Exception(message);
