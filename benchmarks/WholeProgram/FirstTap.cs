namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>Measures the time from launching the published program until it accepts a tap. The best warm launch counts.</summary>
public sealed class FirstTap : IBenchmark
{
    private const int Launches = 5;

    public string Name => "first-tap-ms";

    public double Measure(bool isShort) =>
        MeasuredProgram.Measure("first-tap", isShort, isShort ? 1 : Launches).Min(figures => figures[Name]);
}
