namespace Tilewind.Meta.Races.Reports;

/// <summary>A run of a race event is over for the player, who has won so many races in it.</summary>
public sealed class RaceEventAnalyticsEventReleased(int raceCount, string raceUid)
    : RaceEventAnalyticsEvent(raceUid, "event_end", ("race_completed", raceCount));
