/*
 * Builds a table in memory, shuffles its keys and times how long it takes to look all of them up.
 * The file is made once, outside the timed part. The result is the time of a whole pass divided by
 * the number of rows.
 */
using Core.Configs;
using FBConfig;
using Tilewind.Formats.Tables;

namespace Tilewind.Benchmarks.Formats;

/// <summary>Finds each of 5,000 rows once, in random order, through a dictionary that has read none before.</summary>
public sealed class RowLookup : IBenchmark
{
    private const int RowCount = 5000;

    public string Name => "row-lookup-us";

    public double Measure(bool isShort)
    {
        string[] keys = [.. Enumerable.Range(1, RowCount).Select(number => $"harbour_task_{number}")];
        FlatbufferConfig file = CreateFile(keys);
        // The fixed seed gives the same order in each process, so that figures can be compared.
        new Random(1).Shuffle(keys);

        // Each pass gets a new wrapper, because one that has been used may already hold its rows.
        // Its creation is part of the time.
        return Fastest.Microseconds(() => FindAll(new SceneTaskConfigWrapper(file), keys), isShort) / RowCount;
    }

    private static void FindAll(SceneTaskConfigWrapper rows, string[] keys)
    {
        foreach (string key in keys)
        {
            if (!rows.TryGetValue(key, out _))
                throw new InvalidOperationException($"The row {key} was not found");
        }
    }

    private static FlatbufferConfig CreateFile(string[] keys)
    {
        // The rows are written in ordinal order, not by number: harbour_task_10 comes before
        // harbour_task_2.
        var form = new FlatbufferConfigDictT
        {
            Values =
            [
                new FlatbufferConfigT
                {
                    Uid = "default",
                    SceneTaskConfig = new SceneTaskConfigDictT
                    {
                        Values = [.. keys.Order(StringComparer.Ordinal).Select(key => new SceneTaskConfigT { Uid = key })],
                    },
                },
            ],
        };

        return TableFile.Open<FlatbufferConfigDict>(form.SerializeToBinary()).Values(0)!.Value;
    }
}
