/*
 * Shows the current side map event on its map screen. OnCreated keeps the built-in background,
 * OnContextInitialized resolves the managers and prepares the decoration holder, and each OnShow
 * compares the event with the last one shown. Only a changed event reloads the pictures, while the
 * title and trail are refreshed on every show, since rounds may have been won in between.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.SideMap;

/// <summary>The event's picture, its name, and the rounds.</summary>
public sealed class SideMapViewPresenter : ScreensViewPresenter, ISideMapViewPresenter
{
    [Authored]
    internal UiImage _background = null!;

    /// <summary>Holds the event's background decoration.</summary>
    [Authored]
    internal GameEventReplaceableGo _backgroundHolder = null!;

    [Authored]
    internal UiText _eventTitle = null!;

    [Authored]
    internal SideMapTrail _trail = null!;

    private IGameEventManager _gameEventManager = null!;
    private IGameEventResourceManager _gameEventResourceManager = null!;

    /// <summary>The background for events that have none of their own.</summary>
    private Sprite? _usualBackground;

    private GameEventBase? _currentGameEvent;

    public float CTADelay => 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Has to be read before an event's picture replaces it, or the fallback would be lost.
        _usualBackground = _background.Sprite;
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _gameEventManager = context.Resolve<IGameEventManager>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _backgroundHolder.Init(_gameEventResourceManager);
    }

    protected override void OnShow()
    {
        base.OnShow();
        GameEventBase? gameEvent = _gameEventManager.GetCurrentSideMapEvent();
        if (gameEvent != _currentGameEvent)
        {
            // Stored before the load starts, because UpdateBackgroundAsync compares against it
            // after its await to drop an outdated picture.
            _currentGameEvent = gameEvent;
            UpdateBackgroundAsync(gameEvent).Forget();
        }

        if (gameEvent is SideMapGameEvent sideMap)
            ShowProgress(sideMap);
    }

    private void ShowProgress(SideMapGameEvent gameEvent)
    {
        _eventTitle.Text = gameEvent.NameText;
        // With five stops and CurrentRound 7, the trail starts at round 5: the stops read 6 to 10,
        // and the third, number 8, is current.
        _trail.Show(gameEvent.CurrentRound);
    }

    private async Task UpdateBackgroundAsync(GameEventBase? gameEvent)
    {
        // Without an event the last picture stays. A load still under way is dropped, as
        // _currentGameEvent is null by now.
        if (gameEvent is null)
            return;

        _backgroundHolder.Refresh(gameEvent.Uid, "screen_composition");
        Sprite? sprite = await _gameEventResourceManager.GetSpriteAsync(gameEvent.Uid, "screen_background");

        // Another event may have taken its place meanwhile.
        if (!this.IsAlive() || gameEvent != _currentGameEvent)
            return;

        if (sprite is null)
            QzvDebug.LogError(LogCat.Resources, $"Couldn't load ScreenBackgroundImage for event {gameEvent.Uid}");

        // Falling back also clears the picture of the previous event, which stays visible until
        // this point.
        _background.Sprite = sprite ?? _usualBackground;
    }
}
