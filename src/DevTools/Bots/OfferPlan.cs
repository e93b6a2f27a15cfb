/*
 * Goes through the promotion table once and works out, row by row, whether an offer should be
 * active now, then reports a finding where the promotion manager disagrees in either direction. An
 * offer is due when its time is not used up and its weekdays, levels and script conditions all
 * agree.
 */
using FBConfig;
using Tilewind.Config;
using Tilewind.DevTools.Journeys;
using Tilewind.Player;
using Tilewind.Meta.Promotions;
using Tilewind.Meta.Scripting.Conditions;

namespace Tilewind.DevTools.Bots;

/// <summary>Compares the offers that the tables plan for this player and this moment with those that run.</summary>
internal sealed class OfferPlan(Journey journey, BotFindings findings)
{
    private const int DaysPerWeek = 7;

    /// <summary>Call it on the main map, online.</summary>
    public void Check()
    {
        var promotions = journey.Resolve<PromotionManager>();
        var levels = journey.Resolve<ILocationManager>();
        var conditions = journey.Resolve<LuaManager>();
        double now = journey.Now.ToUnixTimeSeconds();
        DayOfWeek today = TimeZoneInfo.ConvertTime(journey.Now, journey.Stage.Clock.LocalTimeZone).DayOfWeek;
        foreach (UnifiedPromotionConfig packed in journey.Resolve<IConfig>().Get<UnifiedPromotionConfig>()!.Values)
        {
            UnifiedPromotionConfigT row = packed.UnPack();
            // Duration is in seconds, like the Unix time it is compared with. A duration of zero
            // or less never ends an offer, nor does one that was never active.
            bool isOver = row.Duration > 0 && promotions.WasActive(row.Uid!)
                && now > promotions.GetPromotionActivationTime(row.Uid!) + row.Duration;
            // An empty condition does not restrict the offer, and a missing level list gives null,
            // which passes the test against false.
            bool isDue = !isOver
                && (string.IsNullOrEmpty(row.WeeklySchedule) || IsOn(row.WeeklySchedule, today))
                && row.StartLevelCondition?.TrueForAll(level => levels.GetLevelStage(level) >= 1) != false
                && (string.IsNullOrEmpty(row.StartCondition) || conditions.CachedEvaluateExpression(row.StartCondition))
                && (string.IsNullOrEmpty(row.EndCondition) || !conditions.CachedEvaluateExpression(row.EndCondition));
            if (isDue != promotions.IsActive(row.Uid!))
                findings.Report($"The offer {row.Uid} {(isDue ? "does not run" : "runs")} on {today}, against the tables");
        }
    }

    /// <param name="schedule">The first and the last day of the week.</param>
    private static bool IsOn(string schedule, DayOfWeek today)
    {
        DayOfWeek[] days = [.. schedule.Split(',').Select(Enum.Parse<DayOfWeek>)];
        // Counting from the first day lets a range cross the weekend: for "Friday,Monday" the
        // limit is 3, so Sunday (2) is in and Tuesday (4) is out.
        return DaysFrom(days[0], today) <= DaysFrom(days[0], days[^1]);
    }

    private static int DaysFrom(DayOfWeek first, DayOfWeek last) => (last - first + DaysPerWeek) % DaysPerWeek;
}
