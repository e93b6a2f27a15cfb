/*
 * Answers the event lookups with nothing, whatever the arguments: an empty sequence, null or
 * false. Showing an event just logs an error with its uid, and showing a leaderboard goes through
 * the same method and ends in the same log entry.
 */
using Tilewind.App.Logging;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents;

public sealed partial class GameEventManager : IGameEventManager
{
    public IEnumerable<GameEventBase> GetEvents(Predicate<GameEventBase> predicate) => [];

    public GameEventBase? GetHighestPriorityEvent(Predicate<GameEventBase> predicate, bool skipResourceCheck = false) => null;

    public GameEventBase? FindGameEventByUid(string? uid) => null;

    public GameEventBase? GetCurrentSideMapEvent() => null;

    public GameEventBase? GetAvailableSideMapEvent() => null;

    public bool CanLabelsBeGatheredAtLevel(string levelUid) => false;

    public void ShowEvent(string eventUid, ShowMode showMode) =>
        QzvDebug.LogError(LogCat.Events, $"Event {eventUid} was not found");

    public void ShowLeaderboardModal(CompetitionGameEvent gameEvent, ShowMode showMode) => ShowEvent(gameEvent.Uid, showMode);
}
