namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>The rules of a competition. Rows hold the names.</summary>
public enum SpecialCompetitionEventType
{
    /// <summary>The score is a run that a lost level resets. The player submits it, which starts a new run.</summary>
    None = 0,

    /// <summary>Like <see cref="None"/>, but the leaderboard opens by itself only when the player overtakes others.</summary>
    WeeklyLeaderboard = 1,

    /// <summary>Won levels qualify. The score only grows, and is submitted by itself.</summary>
    Casual = 2,

    /// <summary>Scores like <see cref="Casual"/>, and has no promotion or demotion.</summary>
    SideMap = 3,
}
