namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>A figure of the round that a bot plays in real time, in a fresh process of the published program.</summary>
public abstract class RoundFigure(string name) : IBenchmark
{
    public string Name => name;

    /// <summary>The round takes minutes; <see cref="FirstTap"/> shows that measuring a process works.</summary>
    public bool HasShortRun => false;

    public double Measure(bool isShort) => MeasuredProgram.Round[name];
}
