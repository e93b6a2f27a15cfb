using System.Numerics;
using Tilewind.Core;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.Events;

namespace Tilewind.Player.State;

/// <summary>Repairs the dates of a player who has played while the clock was ahead.</summary>
/// <remarks>
/// Nothing can have been done later than now, and no wait ends later than a day from now. Periods of events need no repair: they
/// are compared with the tables. Baskets and the installation keep their dates: if it is now that the clock is wrong, an earlier
/// date would end the baskets, and age the player for good.
/// </remarks>
internal sealed class SavedDates
{
    private const double LongestWaitSeconds = Util.SECONDS_IN_A_DAY;

    private readonly double _now;
    private bool _isChanged;

    private SavedDates(double now) => _now = now;

    /// <summary>Returns whether a date had to be changed.</summary>
    /// <param name="record">The player.</param>
    /// <param name="now">The server's time in Unix seconds.</param>
    public static bool TryRepair(PBPlayer record, double now)
    {
        var dates = new SavedDates(now);
        dates.RepairWaits(record);
        dates.RepairDeeds(record);
        dates.RepairTeamDates(record);
        return dates._isChanged;
    }

    private void RepairWaits(PBPlayer record)
    {
        double latest = _now + LongestWaitSeconds;
        record.InfiniteLifeEndTimestamp = Limit(record.InfiniteLifeEndTimestamp, latest);
        LimitAll(record.Inventory?.InfiniteBoostersTimeStamps, latest);
        LimitAll(record.Gacha?.FreeRollAvailableTimestamp, latest);
        foreach (PBPlayerAdData? videos in record.AdData?.Values.ToArray() ?? [])
            videos?.CooldownEndTime = Limit(videos.CooldownEndTime, latest);
    }

    private void RepairDeeds(PBPlayer record)
    {
        LimitAll(record.PromotionData?.PromotionsActivationTime, _now);
        LimitAll(record.LastInteractionTimestamps, _now);
        foreach (PBIAPRecord purchase in record.IAPHistory ?? [])
            purchase.Timestamp = Limit(purchase.Timestamp, _now);

        foreach (PBRoyaleEventState? royale in record.RoyaleEventStates?.Values.ToArray() ?? [])
            royale?.LastRoundFinishTime = Limit(royale.LastRoundFinishTime, _now);

        record.DailyTaskState?.LastDayCycleUtcTimestamp = Limit(record.DailyTaskState.LastDayCycleUtcTimestamp, _now);

        // The login calendar of an event that has not begun gives way to the present one.
        if (Limit(record.DailyLoginStartTime, _now) < record.DailyLoginStartTime)
            record.DailyLoginStartTime = 0;
    }

    private void RepairTeamDates(PBPlayer record)
    {
        record.LastAskHelpTimestamp = Limit(record.LastAskHelpTimestamp, _now);
        record.LastNudgeTimestamp = Limit(record.LastNudgeTimestamp, _now);
        record.LastTeamVsTeamNudges = record.LastTeamVsTeamNudges?.ConvertAll(time => Limit(time, _now));
        record.LastRewardedMessageTimestamps = record.LastRewardedMessageTimestamps?.ConvertAll(time => Limit(time, _now));
        record.LastSeenMessageTimestamp = Limit(record.LastSeenMessageTimestamp, _now);
        record.LastSeenIceBreakerAnswersTimestamp = Limit(record.LastSeenIceBreakerAnswersTimestamp, _now);
        LimitAll(record.ChallengeTriviaState?.LastSeenChallengeTime, _now);
        LimitAll(record.ChallengeTriviaState?.ActiveSuggestionsEndedTimes, _now);
    }

    private TDate Limit<TDate>(TDate date, double latest)
        where TDate : INumber<TDate>
    {
        if (double.CreateTruncating(date) <= latest)
            return date;

        _isChanged = true;
        return TDate.CreateTruncating(latest);
    }

    private void LimitAll<TKey, TDate>(Dictionary<TKey, TDate>? dates, double latest)
        where TKey : notnull
        where TDate : INumber<TDate>
    {
        foreach ((TKey key, TDate date) in dates?.ToArray() ?? [])
            dates![key] = Limit(date, latest);
    }
}
