namespace Tilewind.Levels.OutOfMoves;

/// <summary>The kinds of losses that a page can warn of. The names are used in text ids and analytics.</summary>
public enum OutOfMovesContentTypes
{
    /// <summary>The win streak that earns the butler's gifts.</summary>
    DeduriPerks = 0,
    RoyaleEvent = 1,
    CollectionEvent = 2,
    CompetitionEvent = 3,
    RaceEvent = 4,
    DiscoRush = 5,
    CompletionEvent = 6,
    TeamCoopEvent = 7,
    SweepstakesEvent = 8,
}
