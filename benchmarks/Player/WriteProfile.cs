using Tilewind.Player;
using Tilewind.Player.Database;
using Tilewind.Player.Database.Records;

namespace Tilewind.Benchmarks.Player;

/// <summary>Measures the main thread's time for one change of the profile. The aim is 200 microseconds.</summary>
public sealed class WriteProfile : DatabaseBenchmark
{
    public override string Name => "profile-write-us";

    protected override double MeasureOn(string folder, bool isShort)
    {
        var profile = new Profile { ProfileDataModel = DbManager.LoadData<ProfileDataModel>() };
        return Fastest.Microseconds(() => profile.HelpCount++, isShort);
    }
}
