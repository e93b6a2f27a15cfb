namespace Tilewind.Levels.Stakes;

/// <summary>The kinds of things that an attempt can have at stake, in the order in which the pages show them.</summary>
/// <remarks>The names are used in analytics.</remarks>
public enum LevelStakeKind
{
    Life,

    /// <summary>The tickets that a win would bring.</summary>
    SweepstakesEvent,

    /// <summary>The place in a royale round, with the levels won in it.</summary>
    RoyaleEvent,

    /// <summary>What this level has collected for a timed event.</summary>
    CollectionEvent,

    /// <summary>The super disco ball of a streak of wins.</summary>
    SuperDiscoBall,

    /// <summary>The win streak that earns the butler's gifts.</summary>
    DeduriPerks,

    /// <summary>The multiplier for wins in a row, in an event, a race or the weekly tournament.</summary>
    CompetitionEvent,

    /// <summary>The unsubmitted run in a competition, with what this level has added to it.</summary>
    CompetitionRun,

    /// <summary>The wins in a row of a streak race.</summary>
    RaceEvent,
}
