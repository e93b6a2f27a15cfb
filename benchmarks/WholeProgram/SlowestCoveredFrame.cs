namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>The slowest frame behind the cover of a screen change.</summary>
public sealed class SlowestCoveredFrame() : RoundFigure("slowest-covered-frame-ms");
