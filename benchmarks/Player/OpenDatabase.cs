using Tilewind.Player.Database;
using Tilewind.Player.Database.Records;

namespace Tilewind.Benchmarks.Player;

/// <summary>Opens the database and loads the profile, as the start of the game does. The aim is 10 ms.</summary>
public sealed class OpenDatabase : DatabaseBenchmark
{
    public override string Name => "database-open-ms";

    protected override double MeasureOn(string folder, bool isShort) =>
        Fastest.Microseconds(() => _ = new LocalDatabase(folder).All<ProfileDataModel>().First(), isShort) / 1000;
}
