namespace Tilewind.Match3.Simulation.Diagnostics;

/// <summary>A tile hangs over a free cell.</summary>
public sealed class TileFallNotFinishedException(string message) : Exception(message);
