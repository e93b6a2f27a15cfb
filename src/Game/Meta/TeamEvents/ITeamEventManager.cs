using Tilewind.Meta.Map;
using Tilewind.Meta.Races;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.TeamEvents;

/// <summary>Runs the events that teams play together.</summary>
public interface ITeamEventManager : IInterruptionTracker
{
    /// <summary>Raised when an event that was launched on a map has loaded its art, and so can be shown.</summary>
    event Action<TeamEvent>? EventAvailable;

    /// <summary>One for each row of <c>TeamEventConfig</c>. New tables and a new player replace them.</summary>
    IReadOnlyList<TeamEvent> Events { get; }

    /// <summary>The events whose intro or screen was opened since the tracking was last reset.</summary>
    IReadOnlySet<TeamEvent> LastShownEvents { get; }

    /// <summary>Returns the score that each event has gained but not shown yet.</summary>
    IEnumerable<(string EventUid, int Score)> GetLastDeltaScoreTuples();

    void ClearLastDeltaScores();

    /// <summary>Returns the first of the events that are launched and have their art, or null.</summary>
    TeamEvent? GetHighestPriorityEvent();

    /// <summary>Returns an event if it is launched and has its art. An unknown uid logs an error.</summary>
    TeamEvent? GetEvent(string? uid);

    /// <summary>Whether an event is launched, or may be at any moment.</summary>
    bool IsLaunchedOrDue(string uid);

    void ProcessEventStates();

    /// <summary>Opens the screen of a joined event, or else its intro. Returns false for a joined event while offline.</summary>
    bool TryToShowEvent(TeamEvent teamEvent, bool shouldProcess);

    void IncrementScores(string uid, int score);

    void DebugReleaseEvent(string uid);

    void DebugSetScore(string uid, int score);

    /// <summary>Pays one ready chest or <see cref="TeamEvent.AllMilestones"/>, and then the place's prize.</summary>
    void TryCollectTeamCoopRewards(TeamEvent teamEvent, int milestoneIndex);

    /// <summary>Pays the prize for the team's place, and then the one for the player's place in the team.</summary>
    void TryCollectTeamVsTeamRewards(TeamEvent teamEvent);

    /// <summary>Pays the prize for the player's place in the team, if there is one, and tries to finalize the event.</summary>
    void ClaimContributionReward(TeamEvent teamEvent);

    bool ShouldAutoShow(EventAutoshowCondition condition);

    /// <returns>Whether a modal was opened.</returns>
    bool TryAutoShowEvent(EventAutoshowCondition condition);

    /// <summary>Asks the map for the next level. On other screens it does nothing.</summary>
    void EnterLevelFlow();

    /// <summary>Deletes the standings that this computer keeps.</summary>
    void ResetTeamEvents();

    /// <param name="teamEvent">The event.</param>
    /// <param name="isInfoMode">True explains the event to a player who comes from its screen.</param>
    /// <param name="showMode">Whether the intro waits for other modals.</param>
    void ShowIntroModal(TeamEvent teamEvent, bool isInfoMode, ShowMode showMode);

    void OnApplicationPause(bool isPaused);
}
