/*
 * Decides whether the start modal gets a competition panel and keeps that panel in step with the
 * event. TryToShow clears the earlier state, looks for an event with FindEvent and, once its
 * opponents are cached, subscribes to expiry and calls RefreshView. RefreshView turns on one of
 * four states, and OnGameEventExpired runs it again when the shown event has ended. The chosen
 * event stays in _competitionGameEvent, which the row code and the button handlers read, so they
 * depend on a TryToShow that found one.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Meta.Races;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Starting;

/// <summary>Shows the player's standing in a competition below the start modal.</summary>
public sealed class StartLevelCompetitionEventPanel : StartLevelEventPanel
{
    /// <summary>
    /// Rivals beside one own row. Without an own entry ShowLeaderboard takes one more, so the usual
    /// total is 4 + 1 or 5 + 0.
    /// </summary>
    private const int RivalsShown = 4;

    /// <summary>The rows that fit beside each other at full size.</summary>
    private const int UsualRows = RivalsShown + 1;

    [Authored]
    internal UiText _eventTitle = null!;

    private readonly List<StartLevelEventPanelPlayerView> _instantiatedPlayers = [];
    /// <summary>
    /// Set by TryToShow and kept after Hide, so a value here does not mean that the panel is
    /// visible.
    /// </summary>
    private CompetitionGameEvent? _competitionGameEvent;
    private bool _isRetryModal;
    private IEventDispatcher _eventDispatcher = null!;
    private IGameEventManager _gameEventManager = null!;
    private IGameEventResourceManager _resourceManager = null!;
    private IScreensBuilder _screensBuilder = null!;
    private ILocalizationManager _localizationManager = null!;
    private IAccountManager _accountManager = null!;

    public override bool TryToShow(bool isRetry)
    {
        LazyInit();
        // Hiding first removes the expiry handler of an earlier show, so repeated calls leave a
        // single subscription.
        Hide();
        _isRetryModal = isRetry;
        if (isRetry || FindEvent() is not { ShouldShowHudIcon: true, IsReadyToQualify: true } gameEvent)
            return false;

        _competitionGameEvent = gameEvent;
        if (gameEvent.CachedOpponents is null)
        {
            // The opponents are shown when the modal opens the next time.
            if (!gameEvent.IsUpdatingDataNow)
                gameEvent.UpdateRemoteDataIfNeeded();

            return false;
        }

        _root.SetActive(true);
        _gameEventManager.OnGameEventExpired += OnGameEventExpired;
        _eventTitle.Text = gameEvent.NameText;
        _clockText.Init(_localizationManager, gameEvent.GetTimeLeft);
        RefreshView(gameEvent);
        return true;
    }

    public override void Hide()
    {
        _root.SetActive(false);
        // Removing a handler that is not attached does nothing, so it does not matter whether the
        // event was ever shown.
        if (_competitionGameEvent is not null)
            _gameEventManager.OnGameEventExpired -= OnGameEventExpired;
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _showEventButton.ReplaceOnClick(ShowEventButtonHandler);
        _claimButton.ReplaceOnClick(ClaimButtonHandler);
        _checkResultsButton.ReplaceOnClick(ClaimButtonHandler);
    }

    /// <summary>Shows the way to the result, unless the event was released without one.</summary>
    private void OnGameEventExpired(GameEventBase gameEvent)
    {
        if (gameEvent != _competitionGameEvent)
            return;

        if (_competitionGameEvent.IsEnded)
            RefreshView(_competitionGameEvent);
        else
            Hide();
    }

    /// <summary>
    /// On a side map this takes that map's event, or null if it is not a competition. Elsewhere it
    /// takes the top active competition that may appear on the screen. The reward check follows the
    /// choice, so a top event whose qualification reward is not collected gives null and no lower
    /// one is tried.
    /// </summary>
    private CompetitionGameEvent? FindEvent()
    {
        ScreenType screen = _screensBuilder.CurrentScreenType;
        if ((screen & ScreenType.SideMap) != 0)
            return _gameEventManager.GetCurrentSideMapEvent() as CompetitionGameEvent;

        GameEventBase? running = _gameEventManager.GetHighestPriorityEvent(gameEvent =>
            gameEvent is CompetitionGameEvent { Status: GameEventStatus.Active } && gameEvent.CanShowInScreen(screen));
        return running is CompetitionGameEvent { IsQualificationRewardCollected: true } competition ? competition : null;
    }

    private void RefreshView(CompetitionGameEvent gameEvent)
    {
        bool isOnline = ConnectivityStatusManager.ConnectivityReachable;
        bool isRunning = gameEvent.ActiveTimeNow;
        bool isWon = gameEvent.IsWon();
        // The four conditions exclude each other, so exactly one holder is active. Being offline
        // outranks the rest; online, ended and won gives false, false, true, false.
        _noConnectionStateHolder.SetActive(!isOnline);
        _leaderboardStateHolder.SetActive(isOnline && isRunning);
        _claimStateHolder.SetActive(isOnline && !isRunning && isWon);
        _noClaimStateHolder.SetActive(isOnline && !isRunning && !isWon);
        if (!isOnline)
            ShowPicture(_eventPictureRendererNoConnection, gameEvent, "hud_icon");
        else if (isRunning)
            ShowLeaderboard(gameEvent.CachedOpponents!);
        else if (isWon)
            ShowPicture(_chestImage, gameEvent, "chest_icon");
        else
            ShowPicture(_eventPictureRendererNoClaim, gameEvent, "hud_icon");
    }

    private static void ShowPicture(EventPictureRenderer place, CompetitionGameEvent gameEvent, string name) =>
        place.RefreshFromConfig<RaceEventVisualConfig>(gameEvent.Uid, name, RaceEventVisualConfig.AssetName);

    /// <summary>Shows the player's rows, which are two while a score waits to be submitted, and some of the rivals.</summary>
    private void ShowLeaderboard(List<EventLeaderboardItemBase> items)
    {
        // Other kinds of items are dropped. The list is new, but its entries are the cached
        // objects, so UpdateProfile below acts on the cached entry.
        List<PlayerEventLeaderboardItem> entries = [.. items.OfType<PlayerEventLeaderboardItem>()];
        int rivalsLeft = entries.Exists(IsOwn) ? RivalsShown : RivalsShown + 1;
        int shown = 0;
        foreach (PlayerEventLeaderboardItem entry in entries)
        {
            // Own entries do not use up the rival count. The loop goes on after the rivals run
            // out, since an own entry may stand further down: in 50th place it still follows the
            // first 4 rivals.
            bool isOwn = IsOwn(entry);
            if (isOwn)
                entry.UpdateProfile(_accountManager.Profile);
            else if (rivalsLeft-- <= 0)
                continue;

            StartLevelEventPanelPlayerView row = GetRow(shown++);
            row.Transform.MoveToBack();
            row.SceneObject.SetActive(true);
            row.Setup(entry, isOwn);
        }

        // Runs from the end so that RemoveAt does not shift the rows still to be removed.
        for (int i = _instantiatedPlayers.Count - 1; i >= shown; i--)
        {
            _instantiatedPlayers[i].SceneObject.Destroy();
            _instantiatedPlayers.RemoveAt(i);
        }

        // Comes after the trimming, so that no icon of a destroyed row is passed.
        _resourceManager.ShowSprite(
            _competitionGameEvent!.Uid,
            GameEventResKeys.ScoreIconOutline,
            "ScoreIconOutline",
            [.. _instantiatedPlayers.Select(static row => row._eventIcon)]);
        // Shrinks the root only above five rows: 6 rows give 5/6, about 0.83, and 3 rows give 1.
        // The cast avoids integer division, which would give 0 for 6 rows, and Max keeps the
        // divisor above zero.
        _leaderboardRoot.LocalScale = new Vector3(Math.Min(1, (float)UsualRows / Math.Max(shown, 1)));
    }

    private bool IsOwn(PlayerEventLeaderboardItem entry) => entry.Uid == _competitionGameEvent!.Leaderboard.OwnUserUid;

    /// <summary>
    /// The index may be at most the number of rows; when equal, a new row is copied from the
    /// template. ShowLeaderboard counts up from 0, which keeps to this.
    /// </summary>
    private StartLevelEventPanelPlayerView GetRow(int index)
    {
        if (index == _instantiatedPlayers.Count)
        {
            SceneObject row = Templates.Copy(_playerTemplate, _leaderboardRoot);
            _instantiatedPlayers.Add(row.Get<StartLevelEventPanelPlayerView>()!);
        }

        return _instantiatedPlayers[index];
    }

    private void ShowEventButtonHandler()
    {
        if (_isRetryModal)
            return;

        _gameEventManager.ShowLeaderboardModal(_competitionGameEvent!, ShowMode.Delayed);
        _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<StartLevelEventPanelShownCallbackEvent>());
    }

    private void ClaimButtonHandler()
    {
        if (!_isRetryModal)
            _gameEventManager.ShowEvent(_competitionGameEvent!.Uid, ShowMode.Delayed);
    }
}
