namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>The resident memory at the end of the round, drawn in software.</summary>
public sealed class ResidentMemory() : RoundFigure("resident-mb");
