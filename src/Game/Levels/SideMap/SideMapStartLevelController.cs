/*
 * Drives the start modal for the current side map event's round. OnInitializeByContext supplies
 * the managers and the starter, GetLevelState takes the level from the event, SetupViewAsync
 * dresses the modal for it, and StartLevel passes the level to the starter. The event is looked up
 * anew on each use, so its end shows up at once in CanStillPlay and in the level state.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Starting;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.SideMap;

/// <summary>Controls the modal shown before each round of an event, including a retry.</summary>
public sealed class SideMapStartLevelController : StartLevelController
{
    private IGameEventManager _gameEventManager = null!;
    private IGameEventResourceManager _gameEventResourceManager = null!;
    private IPlayerManager _playerManager = null!;
    private TimeManager _timeManager = null!;

    /// <summary>
    /// Null when no side map event is current or when it is of another type, so callers have to
    /// handle both alike.
    /// </summary>
    private SideMapGameEvent? CurrentEvent => _gameEventManager.GetCurrentSideMapEvent() as SideMapGameEvent;

    /// <summary>The event may end while the modal is open. Its map is left once no modal shows.</summary>
    protected override bool CanStillPlay => CurrentEvent is { TakesRounds: true };

    protected override LevelState? GetLevelState() => CurrentEvent?.CurrentLevelState;

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        LevelStarter = context.Resolve<SideMapLevelStarter>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _timeManager = context.Resolve<TimeManager>();
    }

    protected override async Task SetupViewAsync()
    {
        await base.SetupViewAsync();

        // The player may have closed the modal meanwhile.
        if (!IsVisible()
            || (ScreensManager.GetCurrentScreenType() & ScreenType.SideMap) == 0
            || CurrentEvent is not { } gameEvent)
            return;

        // From here on the local gameEvent is used, so that the level data, palette and timestamp
        // belong to the same event.
        ProgressionLevelConfig config = Config.GetFromDictionary<ProgressionLevelConfig>(LevelUid);
        View!.SetupLevelDataForEvent(config, gameEvent, IsRetry);
        View.ApplyPalette(_gameEventResourceManager.GetSettings(gameEvent.Uid)?.Palette);
        // Reached only when the modal was really set up; a modal closed early does not count as an
        // interaction with the event.
        _playerManager.Player!.UpdateLastInteractionTimestamp(gameEvent.Uid, _timeManager.CurrentTimeStamp());
    }

    protected override void StartLevel()
    {
        // Set before the starter is called, so that code running during the start already sees the
        // request.
        IsStartLevelRequested = true;
        LevelStarter.StartLevel(LevelUid);
    }
}
