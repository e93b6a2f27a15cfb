/*
 * Signals, with a fixed message, that no possible moves were found.
 */
namespace Tilewind.Match3.Simulation;

public sealed class NoPossibleMovesException() : Exception("Couldn't find possible moves on grid.");
