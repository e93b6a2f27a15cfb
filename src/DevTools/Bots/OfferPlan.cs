using FBConfig;
using Tilewind.Config;
using Tilewind.DevTools.Journeys;
using Tilewind.Player;
using Tilewind.Meta.Promotions;

namespace Tilewind.DevTools.Bots;

/// <summary>Compares the offers that the tables plan for certain days of the week with those that run.</summary>
internal sealed class OfferPlan(Journey journey, BotFindings findings)
{
    private const int DaysPerWeek = 7;

    /// <summary>Call it on the main map, online.</summary>
    public void Check()
    {
        var promotions = journey.Resolve<PromotionManager>();
        var levels = journey.Resolve<ILocationManager>();
        DayOfWeek today = TimeZoneInfo.ConvertTime(journey.Now, journey.Stage.Clock.LocalTimeZone).DayOfWeek;
        foreach (UnifiedPromotionConfig packed in journey.Resolve<IConfig>().Get<UnifiedPromotionConfig>()!.Values)
        {
            UnifiedPromotionConfigT row = packed.UnPack();
            if (string.IsNullOrEmpty(row.WeeklySchedule))
                continue;

            bool isDue = IsOn(row.WeeklySchedule, today)
                && row.StartLevelCondition?.TrueForAll(level => levels.GetLevelStage(level) >= 1) != false;
            bool isRunning = promotions.IsActive(row.Uid!);
            if (isRunning && !isDue)
                findings.Report($"The offer {row.Uid} runs on {today}, which is none of its days");
            else if (isDue && !isRunning && string.IsNullOrEmpty(row.EndCondition))
                findings.Report($"The offer {row.Uid} does not run on {today}, which is one of its days");
        }
    }

    /// <param name="schedule">The first and the last day of the week.</param>
    private static bool IsOn(string schedule, DayOfWeek today)
    {
        DayOfWeek[] days = [.. schedule.Split(',').Select(Enum.Parse<DayOfWeek>)];
        return DaysFrom(days[0], today) <= DaysFrom(days[0], days[^1]);
    }

    private static int DaysFrom(DayOfWeek first, DayOfWeek last) => (last - first + DaysPerWeek) % DaysPerWeek;
}
