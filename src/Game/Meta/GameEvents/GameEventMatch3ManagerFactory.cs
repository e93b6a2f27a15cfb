/*
 * Turns running game events into the managers that handle them during a match-3 level. AddManagers
 * fills a collection with one manager per active event that can show on the given screen, while
 * CreateHighestPriorityManager applies the same filter but wraps a single event. Both leave the
 * choice of class to CreateManagerBasedOnEvent, which hands the manager the event's uid rather
 * than the event itself.
 */
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.GameEvents.Sweepstakes;
using Tilewind.Meta.Races;
using Tilewind.Meta.Royale;
using Tilewind.Meta.TeamEvents;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents;

/// <summary>Creates the managers that pass a level's scores to the events.</summary>
public static class GameEventMatch3ManagerFactory
{
    /// <summary>Adds a manager for each event that runs on the screen.</summary>
    public static void AddManagers(
        GameEventMatch3ManagersCollection managers, IGameEventManager gameEventManager, ScreenType screenType)
    {
        foreach (GameEventBase gameEvent in gameEventManager.GetEvents(gameEvent =>
            gameEvent.Status == GameEventStatus.Active && gameEvent.CanShowInScreen(screenType)))
        {
            // AddManager sorts by SortOrder, so the order of the events decides only between
            // equals: with orders 1 and 3 present, another 1 lands between them.
            managers.AddManager(CreateManagerBasedOnEvent(gameEvent));
        }
    }

    /// <summary>
    /// The first matching type wins, so a subclass must be listed before its base. A null event
    /// matches no type and falls to the last arm, which gives a competition manager with a null uid
    /// instead of failing.
    /// </summary>
    public static IGameEventMatch3Manager CreateManagerBasedOnEvent(GameEventBase? gameEvent) => gameEvent switch
    {
        EndOfContentGameEvent => new EndOfContentEventMatch3Manager(gameEvent.Uid),
        SideMapGameEvent => new SideMapEventMatch3Manager(gameEvent.Uid),
        SweepstakesGameEvent => new SweepstakesGameEventMatch3Manager(gameEvent.Uid),
        CollectionGameEvent => new DailyCollectGameEventMatch3Manager(gameEvent.Uid),
        _ => new CompetitionGameEventMatch3Manager(gameEvent?.Uid),
    };

    /// <summary>Creates the manager of the running event that comes first on the screen.</summary>
    public static IGameEventMatch3Manager CreateHighestPriorityManager(
        IGameEventManager gameEventManager, ScreenType screenType) =>
        CreateManagerBasedOnEvent(gameEventManager.GetHighestPriorityEvent(gameEvent =>
            gameEvent.Status == GameEventStatus.Active && gameEvent.CanShowInScreen(screenType)));

    public static IRaceEventMatch3Manager CreateRaceEventManager(IRaceEventManager raceEventManager) =>
        new SimpleRaceEventMatch3Manager();

    public static IRoyaleEventMatch3Manager CreateRoyaleEventManager(IRoyaleEventManager royaleEventManager) =>
        new RoyaleEventMatch3Manager();

    public static ITeamCoopEventMatch3Manager CreateTeamCoopEventMatch3Manager(ITeamEventManager teamEventManager) =>
        new TeamCoopEventMatch3Manager();
}
