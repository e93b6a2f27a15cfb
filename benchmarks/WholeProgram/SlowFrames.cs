namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>The frames that the player sees with more than 16.7 ms of the game's own time.</summary>
public sealed class SlowFrames() : RoundFigure("slow-frames");
