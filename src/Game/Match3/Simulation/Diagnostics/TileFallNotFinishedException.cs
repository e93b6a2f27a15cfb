namespace Tilewind.Match3.Simulation.Diagnostics;

/// <summary>Thrown when a tile rests above a free cell.</summary>
public sealed class TileFallNotFinishedException(string message) : Exception(message);
