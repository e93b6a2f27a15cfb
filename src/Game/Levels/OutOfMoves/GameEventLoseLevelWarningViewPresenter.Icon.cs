/*
 * Chooses the game event whose score icon is shown and loads its sprite. SetupGameEventIcon checks
 * that the view is alive and has both managers, then asks FindEvent for a candidate. LoadIconAsync
 * fetches the sprite in the background and hands it to ShowIcon, which also clears the image when
 * there is no event or no sprite.
 */
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Levels.OutOfMoves;

// The picture of the event whose score is at stake.
public sealed partial class GameEventLoseLevelWarningViewPresenter
{
    /// <summary>The event that runs comes before one that is over, and that before one that nobody has joined.</summary>
    private static readonly GameEventStatus[][] s_statusesInOrder =
    [
        [GameEventStatus.Active],
        [GameEventStatus.Accomplished, GameEventStatus.Failed],
        [GameEventStatus.Missing, GameEventStatus.None],
    ];

    [Authored]
    internal UiImage _gameEventIcon = null!;

    [Authored]
    internal List<GameEventIcon> _genericIcons = [];

    private IGameEventManager? _gameEventManager;
    private IGameEventResourceManager? _gameEventResourceManager;

    private void SetupGameEventIcon()
    {
        // Comes first because the branches below use SceneObject, which must not be touched once
        // the view is destroyed.
        if (!this.IsAlive())
        {
            QzvDebug.LogError(LogCat.General, "Game Event Icon warning panel was destroyed.");
            return;
        }

        if (_gameEventManager is null || _gameEventResourceManager is null)
        {
            QzvDebug.LogError(LogCat.General, "Game Event Icon warning panel is not initialized.");
            SceneObject.SetActive(false);
            return;
        }

        if (FindEvent(_gameEventManager) is not { } gameEvent)
        {
            QzvDebug.LogError(LogCat.General, "No any game event found");
            ShowIcon(null);
            _genericIcons.ForEach(static icon => icon.Refresh());
            return;
        }

        SceneObject.SetActive(true);
        // The load isn't awaited, so the generic icons below refresh without waiting for the
        // sprite.
        LoadIconAsync(_gameEventResourceManager, gameEvent).Forget();
        _genericIcons.ForEach(icon => icon.TryRefreshForGameEvent(gameEvent.Uid));
    }

    /// <summary>
    /// Priority only decides within one group of statuses. The query is lazy and stops at the first
    /// hit: with no active event but a failed one, the second group returns it and the third is not
    /// asked.
    /// </summary>
    private static GameEventBase? FindEvent(IGameEventManager manager) => s_statusesInOrder
        .Select(statuses => manager.GetHighestPriorityEvent(found => statuses.Contains(found.Status)))
        .FirstOrDefault(static found => found is not null);

    private async Task LoadIconAsync(IGameEventResourceManager resources, GameEventBase gameEvent)
    {
        Sprite? sprite = await resources.GetSpriteAsync(gameEvent.Uid, gameEvent.GetScoreIconSpriteNameForCurrentMilestone());
        if (sprite is null)
            QzvDebug.LogError(LogCat.General, "No game event sprite found for event: " + gameEvent.Uid);

        // A missing sprite is passed on as well, so that the image is switched off instead of
        // keeping an earlier picture.
        ShowIcon(sprite);
    }

    private void ShowIcon(Sprite? sprite)
    {
        // The view may have been destroyed while the sprite was loading.
        if (!_gameEventIcon.IsAlive())
            return;

        _gameEventIcon.Sprite = sprite;
        _gameEventIcon.Enabled = sprite is not null;
    }
}
