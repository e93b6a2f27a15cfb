/*
 * Serializes the sample save once, outside the timed part, and then parses the same bytes into a
 * new player in each run.
 */
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Wire;

namespace Tilewind.Benchmarks.Formats;

/// <summary>Reads a long player's save from bytes.</summary>
public sealed class SaveRead : IBenchmark
{
    public string Name => "save-read-us";

    public double Measure(bool isShort)
    {
        byte[] bytes = Proto.Serialize(SampleSave.Create());
        return Fastest.Microseconds(() => Proto.Deserialize<PBPlayer>(bytes), isShort);
    }
}
