/*
 * Picks the level background from the theme of the current side map event, with a generic asset as
 * the fallback. GetPrefab remembers the event whose background it gave out, and ShouldRefreshBg
 * compares that with the event now running, so a caller can avoid rebuilding the same image.
 * InitializeByContext must run first, since both methods use the services it resolves.
 */
using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;

namespace Tilewind.Levels.Screens;

/// <summary>Provides the background of the event whose map the player is on, or else that of the current scene.</summary>
public sealed class EventBasedBackgroundImageGetter : IBackgroundImageGetter
{
    private ICityAssetsProvider? _cityAssetsProvider;
    private IGameEventManager _gameEventManager = null!;
    private IGameEventResourceManager _gameEventResourceManager = null!;
    private IScreensBuilder _screensBuilder = null!;

    /// <summary>The event whose background was given out last.</summary>
    private string? _lastEventUid;

    public void InitializeByContext(IContext context)
    {
        _cityAssetsProvider = context.Resolve<ICityAssetsProvider>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
    }

    public SceneObject? GetPrefab()
    {
        // The checks run in order and all must hold: a side map screen, a current event, settings
        // of the right type with a theme, and a background in that theme. The first that fails
        // leads to the generic asset.
        if ((_screensBuilder.CurrentScreenType & ScreenType.SideMap) != 0
            && _gameEventManager.GetCurrentSideMapEvent() is { } gameEvent
            && _gameEventResourceManager.GetSettings(gameEvent.Uid) is EndGameEventSettings { Theme: { } theme }
            && theme.GetThemedObject<SceneObject>(ThemePlacementId.Level_BG, "") is { } background)
        {
            // Recorded only when the event's own background is returned, not for the generic one.
            _lastEventUid = gameEvent.Uid;
            return background;
        }

        return _cityAssetsProvider?.GetGenericAsset<SceneObject>(LevelBackgroundTemplate.Name);
    }

    /// <summary>
    /// Without a running event the answer is true on each call. With one, it is true only if its
    /// Uid differs from the remembered one: after "a" was given out, "a" gives false and "b" gives
    /// true.
    /// </summary>
    public bool ShouldRefreshBg()
    {
        ScreenType screen = _screensBuilder.CurrentScreenType;
        // Only active events that may appear on the current screen compete, so the result can
        // change with the screen as well as with the events.
        GameEventBase? running = _gameEventManager.GetHighestPriorityEvent(gameEvent =>
            gameEvent.Status == GameEventStatus.Active && gameEvent.CanShowInScreen(screen));
        return running is null || running.Uid != _lastEventUid;
    }
}
