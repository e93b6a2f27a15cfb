namespace Tilewind.Meta.Races.Reports;

/// <summary>Reports the end of a race event for the player, with the number of races won.</summary>
public sealed class RaceEventAnalyticsEventReleased(int raceCount, string raceUid)
    : RaceEventAnalyticsEvent(raceUid, "event_end", ("race_completed", raceCount));
