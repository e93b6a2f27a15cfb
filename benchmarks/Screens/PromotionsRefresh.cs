/*
 * Times the Refresh of a journey's promotions after replacing them with 50 rows from MakeRow. The
 * journey and its rows are set up once outside the measurement, so each pass refreshes the same
 * set. Fastest gives microseconds, hence the division by 1000.
 */
using FBConfig;
using Tilewind.DevTools.Journeys;

namespace Tilewind.Benchmarks.Screens;

/// <summary>One refresh of 50 weekly promotions with conditions, of which some are active and the others wait.</summary>
public sealed class PromotionsRefresh : IBenchmark
{
    private const int Count = 50;

    public string Name => "refresh-50-promotions-ms";

    public double Measure(bool isShort)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.ClosePopups();
        journey.ReplacePromotions([.. Enumerable.Range(0, Count).Select(MakeRow)]);
        return Fastest.Microseconds(journey.Promotions.Refresh, isShort) / 1000;
    }

    /// <summary>
    /// The index alone decides a row: 7 gives category_7, the schedule Sunday,Wednesday and, as 7 %
    /// 3 is 1, the condition !player.IsPayer.
    /// </summary>
    private static UnifiedPromotionConfigT MakeRow(int index) => new()
    {
        Uid = $"offer_{index}",
        CategoryParams = new CategoryParamsT { Category = $"category_{index % 10}", Priority = index, AllowMultiple = true },
        StartLevelCondition = ["level3"],
        WeeklySchedule = $"{(DayOfWeek)(index % 7)},{(DayOfWeek)((index + 3) % 7)}",
        StartCondition = index % 3 == 0 ? "player.IsPayer" : "!player.IsPayer",
        EndCondition = $"promotion:IsPromotionInteracted('offer_{index}')",
    };
}
