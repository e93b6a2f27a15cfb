using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Map;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Races;

/// <summary>Runs the races, opens their modals and pays their prizes.</summary>
public interface IRaceEventManager : IInterruptionTracker
{
    /// <summary>The races whose modal or intro was opened since the map's flow last reset the tracking.</summary>
    IReadOnlySet<RaceEvent> LastShownEvents { get; }

    /// <summary>Returns the race if it is launched and its resources are loaded. An unknown uid logs an error.</summary>
    RaceEvent? GetRaceEvent(string? uid);

    /// <summary>Returns the race to show first, of those that <see cref="GetRaceEvent"/> finds and that are wanted.</summary>
    RaceEvent? GetHighestPriorityEvent(Predicate<RaceEvent> predicate);

    IReadOnlyList<RaceEvent> GetAllEvents();

    /// <summary>
    /// Opens the standings of a joined race, which needs a connection, or else the intro of one that can be joined.
    /// </summary>
    /// <param name="ownPreviousRaceRank">The player's place in the race just lost.</param>
    /// <returns>Whether a modal was opened.</returns>
    bool TryToShowRace(
        RaceEvent raceEvent, ShowMode showMode, RaceInfoOpeningReason reason, int ownPreviousRaceRank = RaceEvent.NoRank);

    /// <summary>Opens the page that explains a race.</summary>
    void ShowRaceInfo(RaceEvent raceEvent, Action? onHide);

    /// <summary>Pays the prize of a won race once, leaves its group and offers the next race.</summary>
    void ClaimRewardFor(RaceEvent raceEvent);

    void HandleLoss(RaceEvent raceEvent);

    /// <summary>Adds to a race's score and sends it.</summary>
    void IncrementScores(string uid, int score);

    void DebugSetScore(string uid, int score);

    void DebugReleaseEvent(string uid);

    /// <summary>Returns what each running race has gained and the map has not shown.</summary>
    IEnumerable<(string EventUid, string StageUid, int Score)> GetLastDeltaScoreTuples();

    /// <summary>Marks what the races have gained as shown.</summary>
    void ClearLastDeltaScores();

    /// <summary>Returns the races whose selected time has not passed, with that time.</summary>
    IEnumerable<(INotifiableEvents Event, DateTime Time)> GetFutureNotifiableEvents(Func<RaceEvent, DateTime> timeSelector);

    /// <summary>Opens the start modal of the next level, if a map is showing.</summary>
    void EnterLevelFlow();

    /// <summary>Pays the reward for joining a rush race. Other races and a failed join get nothing.</summary>
    /// <param name="closeAction">Runs after the reward's modal; never if that could not be shown.</param>
    void CollectEventInitialSetup(bool isJoined, RaceEvent raceEvent, Action? closeAction);

    /// <summary>While true, rebuilt races do not apply the score that was set aside for a lost level.</summary>
    void SuppressStatePenalty(bool suppress);

    /// <summary>Stops the periodic fetch while the game is in the background.</summary>
    void OnApplicationPause(bool isPaused);
}
