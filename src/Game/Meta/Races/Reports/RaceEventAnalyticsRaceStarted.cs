namespace Tilewind.Meta.Races.Reports;

/// <summary>The player has joined a race.</summary>
public sealed class RaceEventAnalyticsRaceStarted(int botCount, string raceUid)
    : RaceEventAnalyticsEvent(raceUid, Item, ("bot_no", botCount))
{
    public const string Item = "race_start";
}
