namespace Tilewind.Meta.Races.Reports;

/// <summary>The player has left a race, won or not.</summary>
public sealed class RaceEventAnalyticsRaceEnded(
    int rank, bool isWon, int levelsPassed, int raceSeconds, int botCount, string raceUid)
    : RaceEventAnalyticsEvent(
        raceUid,
        "race_end",
        ("rank", rank),
        ("result", isWon),
        ("level_passed", levelsPassed),
        ("race_time", raceSeconds),
        ("bot_no", botCount));
