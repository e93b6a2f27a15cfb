/*
 * Builds the sample player once, outside the timed part, and serializes that same object in each
 * run.
 */
using Tilewind.Formats.Wire;

namespace Tilewind.Benchmarks.Formats;

/// <summary>Turns a long player's save into bytes.</summary>
public sealed class SaveWrite : IBenchmark
{
    public string Name => "save-write-us";

    public double Measure(bool isShort)
    {
        var player = SampleSave.Create();
        return Fastest.Microseconds(() => Proto.Serialize(player), isShort);
    }
}
