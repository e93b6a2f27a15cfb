using FBConfig;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.Sweepstakes;
using Tilewind.Meta.Map;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents;

/// <summary>
/// Owns the timed events of <see cref="GameEventConfig"/>. Races, royale and team events have their own managers.
/// </summary>
/// <remarks>The event objects are replaced when the rows or the player change, so keep an event's uid, not the event.</remarks>
public interface IGameEventManager : IInterruptionTracker
{
    /// <summary>
    /// The side map that the player entered last in this run. Without one, the end-of-content event comes first.
    /// </summary>
    string? EnteredSideMapUid { get; set; }

    event Action<GameEventBase>? OnGameEventClaimedAfterAccomplish;

    /// <summary>Raised when an event's time runs out on the map, when it is released, and when a claim ends it.</summary>
    event Action<GameEventBase>? OnGameEventExpired;

    /// <summary>Raised when an event has launched and its art has loaded or failed to load.</summary>
    event Action<GameEventBase>? OnGameEventLaunched;

    /// <summary>The seconds before an event's end at which its reminder comes.</summary>
    int TimeBeforeEventEndNotification { get; }

    /// <summary>The events that were shown since the map's flow last began.</summary>
    IReadOnlySet<GameEventBase> LastShownEvents { get; }

    SweepStakesGameEventConfig SweepStakesGameEventConfig { get; }

    /// <summary>Walks the events lazily, in the order of their rows.</summary>
    IEnumerable<GameEventBase> GetEvents(Predicate<GameEventBase> predicate);

    GameEventBase? FindGameEventByUid(string? uid);

    /// <summary>Returns the match with the highest status; among equals, the one that ends first.</summary>
    /// <param name="predicate">What the event must pass.</param>
    /// <param name="skipResourceCheck">True also accepts an event whose art has not loaded.</param>
    GameEventBase? GetHighestPriorityEvent(Predicate<GameEventBase> predicate, bool skipResourceCheck = false);

    GameEventBase? GetHighestPriorityEventByStatus(GameEventStatus status);

    /// <summary>The event whose side map is shown, or is about to be.</summary>
    GameEventBase? GetCurrentSideMapEvent();

    /// <summary>The event with a side map that the player could go to, whatever the screen shows.</summary>
    GameEventBase? GetAvailableSideMapEvent();

    /// <summary>Whether the screen is the home of a running event that the player knows. False offline.</summary>
    bool IsActiveSideMap(ScreenType screenType);

    /// <summary>Returns null for an unknown level.</summary>
    GameEventMatch3LabelCounters? GetMatch3DataFor(string levelUid);

    /// <summary>Whether any event counts what is collected in the level.</summary>
    bool CanLabelsBeGatheredAtLevel(string levelUid);

    /// <summary>Returns the events whose selected time has not passed, with that time.</summary>
    IEnumerable<(INotifiableEvents Event, DateTime Time)> GetFutureNotifiableEvents(Func<GameEventBase, DateTime> timeSelector);

    /// <summary>Launches, expires and releases what is due, and refreshes stale standings.</summary>
    void Process();

    /// <summary>
    /// Does the same before another attempt at the open level, and loads the art of events that have begun since it opened.
    /// </summary>
    Task ProcessBeforeRetryAsync();

    /// <summary>Whether a competition waits for the backend.</summary>
    bool AnyFetchingData();

    /// <summary>Finds the event that takes a score currency. A uid that feeds no kind of event is valid without one.</summary>
    bool IsValidScore(string scoreId, out GameEventBase? gameEvent);

    void IncrementScores(string eventUid, int score);

    /// <summary>Pays the event's due reward at once, then shows it and what follows it.</summary>
    void ClaimRewardsFor(GameEventBase gameEvent);

    /// <summary>Opens the modal that suits the event's state. It does nothing outside the maps.</summary>
    void ShowEvent(string eventUid, ShowMode showMode);

    void ShowLeaderboardModal(CompetitionGameEvent gameEvent, ShowMode showMode);

    /// <summary>The same as <see cref="ShowLeaderboardModal"/>.</summary>
    void ShowCompletionModal(CompetitionGameEvent gameEvent, ShowMode showMode);

    /// <param name="gameEvent">The competition to explain.</param>
    /// <param name="onClose">Receives whether the player chose to play.</param>
    void ShowInformationModal(CompetitionGameEvent gameEvent, Action<bool>? onClose);

    Task ShowSweepstakesGameEvent(SweepstakesGameEvent gameEvent, ShowMode showMode);

    /// <summary>
    /// Celebrates the milestone that was reached last. The item flies into the modal; take it back in the callback.
    /// </summary>
    void ShowSweepstakesMilestoneRewardModal(SweepstakesGameEvent gameEvent, Transform rewardItem, Action? onHide);

    void GoToNextGameEventLevel();

    bool ShouldShowStartAnnouncement();

    bool ShouldShowQualificationAnnouncement();

    bool ShouldShowEndAnnouncement();

    /// <summary>Shows the announcement that is due, and returns whether there was one.</summary>
    bool TryAutoShowGameEvent();

    /// <summary>Returns the score that a competition's leaderboard last showed in the current league, or -1.</summary>
    int GetLastScoreShown(string eventUid);

    void SetLastScoreShown(string eventUid, int score);

    void SetLastRankShown(string? eventUid, int rank);

    /// <summary>Returns the score that a view showed last, or -1 for an unknown event.</summary>
    int GetLastScoreSeenFor(string? eventUid, string viewerUid);

    void SetLastScoreSeenFor(string? eventUid, string viewerUid, int score);

    /// <summary>Returns the event uid that a debug panel has stored, or an empty string.</summary>
    string GetOverrideGameEvent();

    void SetOverrideGameEvent(string eventUid);

    void DebugSetScore(string eventUid, int score);

    void DebugReleaseEvent(string eventUid);
}
