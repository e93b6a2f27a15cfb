using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents;

/// <summary>Knows the timed events.</summary>
public interface IGameEventManager
{
    event Action<GameEventBase>? OnGameEventLaunched;

    event Action<GameEventBase>? OnGameEventExpired;

    event Action<GameEventBase>? OnGameEventClaimedAfterAccomplish;

    /// <summary>The event whose side map is shown.</summary>
    GameEventBase? GetCurrentSideMapEvent();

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

    /// <summary>The event with a side map that the player could go to, whatever the screen shows.</summary>
    GameEventBase? GetAvailableSideMapEvent();

    /// <summary>Whether the screen is the home of a running event that the player knows.</summary>
    bool IsActiveSideMap(ScreenType screenType);
}
