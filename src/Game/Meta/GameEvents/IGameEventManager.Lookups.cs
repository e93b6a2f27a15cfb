using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents;

public partial interface IGameEventManager
{
    /// <summary>The events that pass the test.</summary>
    IEnumerable<GameEventBase> GetEvents(Predicate<GameEventBase> predicate);

    /// <param name="predicate">What the event must pass.</param>
    /// <param name="skipResourceCheck">Also an event whose pictures aren't there yet.</param>
    GameEventBase? GetHighestPriorityEvent(Predicate<GameEventBase> predicate, bool skipResourceCheck = false);

    GameEventBase? FindGameEventByUid(string? uid);

    /// <summary>Whether tiles of an event lie on the level's board.</summary>
    bool CanLabelsBeGatheredAtLevel(string levelUid);

    void ShowEvent(string eventUid, ShowMode showMode);

    void ShowLeaderboardModal(CompetitionGameEvent gameEvent, ShowMode showMode);
}
