namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>
/// From the start of the published program to the first screen that takes a tap; the best of its later launches.
/// </summary>
public sealed class FirstTap : IBenchmark
{
    private const int Launches = 5;

    public string Name => "first-tap-ms";

    public double Measure(bool isShort) =>
        MeasuredProgram.Measure("first-tap", isShort, isShort ? 1 : Launches).Min(figures => figures[Name]);
}
