/*
 * Shows one race in the start modal and keeps it current while the panel is visible. TryToShow
 * picks the race, subscribes to race updates, fills the parts common to the states, and
 * RefreshView then turns on the one holder that ChooseState names. Each update runs TryToShow
 * again with the remembered retry flag, unless the panel is suppressed. Hide ends the
 * subscription, and the base class calls it when the panel is disabled. Joining answers through a
 * callback, so the button redraws at once and a failed answer redraws again with a message.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Levels.Starting;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Races.Looks;
using Tilewind.Meta.Races.Standings;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Races;

/// <summary>
/// The most important race, below the start modal: an invitation, the standings, the result, or a note that it is offline.
/// </summary>
public sealed class StartLevelRaceEventPanel : StartLevelEventPanel
{
    private const string StartLevelDescription = "RACE_EVENT_STARTLEVEL_DESCRIPTION";
    private const string CurrentStage = "CURRENT_STAGE";

    /// <summary>The invitation. It shows in place of the other states, and none shows while a join is being answered.</summary>
    [Authored]
    internal SceneObject _joinStateHolder = null!;

    [Authored]
    internal UiButton _joinButton = null!;

    [Authored]
    internal LocalizedTextPro _raceEventStartDescription = null!;

    [Authored]
    internal UiImage _finishLineImage = null!;

    /// <summary>The name of a race with one stage.</summary>
    [Authored]
    internal UiText _raceEventTitle = null!;

    // The name and the stage of a race with several.
    [Authored]
    internal UiText _stagedRaceEventNameText = null!;

    [Authored]
    internal LocalizedTextPro _stageRaceEventSubText = null!;

    [Authored]
    internal EventPictureRenderer _eventPictureRendererStart = null!;

    private ILocalizationManager _localizationManager = null!;
    private IAccountManager _accountManager = null!;
    private IGameEventResourceManager _resourceManager = null!;
    private IRaceEventManager _raceEventManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IScreensBuilder _screensBuilder = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private RaceEvent? _raceEvent;
    private RaceEventVisualConfig? _raceEventVisualConfig;
    /// <summary>
    /// Kept from the last TryToShow, so that redraws after updates and joins apply the same filter
    /// as the first showing.
    /// </summary>
    private bool _isRetryModal;
    private bool _isSubscribed;

    /// <summary>On a retry it shows only a race that is joined and still running.</summary>
    public override bool TryToShow(bool isRetry)
    {
        LazyInit();
        // Has to be set before FindRace, whose filter reads it.
        _isRetryModal = isRetry;
        _raceEvent = FindRace();
        // Only applies online. A joined race without data stays selected when offline, so that
        // ChooseState can show the connection note for it.
        if (_raceEvent is { Joined: true, RemoteDataLoaded: false } && ConnectivityStatusManager.ConnectivityReachable)
        {
            // The standings are there when the modal opens the next time.
            _raceEvent.TryFetchDataSilently();
            _raceEvent = null;
        }

        // With no race the root goes dark, but an existing subscription stays, so a later update
        // can bring the panel back. Hide is what ends it.
        _root.SetActive(_raceEvent is not null);
        if (_raceEvent is not { } race)
            return false;

        // Loaded before the two view methods below, which read the finish line colour and the row
        // icon setting from it.
        _raceEventVisualConfig = RaceEventVisualConfig.Of(race.Uid, _resourceManager);
        SetSubscribed(true);
        SetupBaseView(race);
        RefreshView(race);
        return true;
    }

    public override void Hide()
    {
        _root.SetActive(false);
        SetSubscribed(false);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _raceEventManager = context.Resolve<IRaceEventManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _joinButton.ReplaceOnClick(JoinButtonHandler);
        _showEventButton.ReplaceOnClick(ShowEventButtonHandler);
        _claimButton.ReplaceOnClick(ShowEventButtonHandler);
        _checkResultsButton.ReplaceOnClick(ShowEventButtonHandler);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        SetSubscribed(false);
    }

    private void SetSubscribed(bool isSubscribed)
    {
        // TryToShow runs again on every update, and Hide can run when nothing was shown. This
        // check keeps the listener registered at most once and removes it only if it was added.
        if (isSubscribed == _isSubscribed)
            return;

        _isSubscribed = isSubscribed;
        if (isSubscribed)
            _eventDispatcher.AddListener<RaceEventUpdateRequest>(OnRaceEventDataUpdated);
        else
            _eventDispatcher.RemoveListener<RaceEventUpdateRequest>(OnRaceEventDataUpdated);
    }

    private RaceEvent? FindRace() =>
        RaceEvent.CanShowInScreen(_screensBuilder.CurrentScreenType)
            ? _raceEventManager.GetHighestPriorityEvent(
                race => race.ShouldShowIcon && (!_isRetryModal || race is { Joined: true, IsFinished: false }))
            : null;

    private void OnRaceEventDataUpdated(RaceEventUpdateRequest message) => Update();

    private void Update()
    {
        if (!Suppressed)
            TryToShow(_isRetryModal);
    }

    private void SetupBaseView(RaceEvent race)
    {
        bool hasStages = race.TotalRaceStages > 1;
        // Both labels get the name, and the stage count decides which one is visible.
        _raceEventTitle.Text = _stagedRaceEventNameText.Text = race.Texts.EventNameText;
        _raceEventTitle.SceneObject.SetActive(!hasStages);
        _stagedRaceEventNameText.SceneObject.SetActive(hasStages);
        _stageRaceEventSubText.SceneObject.SetActive(hasStages);
        // The stage index counts from 0, so the first stage reads as 1.
        _stageRaceEventSubText.SetTextId(CurrentStage, [race.GetCurrentStageIndex() + 1]);
        // The countdown asks this race object for its time, so it is set up again whenever
        // TryToShow selects a race.
        _clockText.Init(_localizationManager, _ => race.GetTimeLeft());
        _finishLineImage.Color = _raceEventVisualConfig?.FinishLineColor ?? Tint.White;
    }

    private void RefreshView(RaceEvent race)
    {
        SceneObject? state = ChooseState(race);
        foreach (SceneObject holder in (ReadOnlySpan<SceneObject>)
            [_joinStateHolder, _leaderboardStateHolder, _claimStateHolder, _noClaimStateHolder, _noConnectionStateHolder])
        {
            // Every holder is set, not just the chosen one, so the state shown before is switched
            // off. A null state turns all five off.
            holder.SetActive(holder == state);
        }

        string stageUid = race.GetRaceStageUid();
        if (state == _joinStateHolder)
        {
            _eventPictureRendererStart.ShowStagePicture(stageUid, RacePictures.Mascot);
            _raceEventStartDescription.SetTextId(StartLevelDescription, [race.Texts.EventNameText]);
        }
        else if (state == _leaderboardStateHolder)
        {
            ShowLeaderboard(race);
        }
        else if (state == _claimStateHolder)
        {
            _chestImage.RefreshFromConfig<RaceEventVisualConfig>(
                race.EventResourceId, RacePictures.NameOf(RacePictures.ChestIcon, race.Uid), RaceEventVisualConfig.AssetName);
        }
        else if (state is not null)
        {
            (state == _noClaimStateHolder ? _eventPictureRendererNoClaim : _eventPictureRendererNoConnection)
                .ShowStagePicture(stageUid, RacePictures.Mascot);
        }
    }

    /// <summary>
    /// The order of the checks decides. The invitation comes before the connection check, so it
    /// shows even offline, and JoinButtonHandler reports the missing connection on a press. A
    /// finished race reaches the prize check only when online.
    /// </summary>
    private SceneObject? ChooseState(RaceEvent race)
    {
        if (!race.Joined && !race.FetchingDataNow)
            return _joinStateHolder;

        if (!ConnectivityStatusManager.ConnectivityReachable)
            return _noConnectionStateHolder;

        // Null covers a race that is not joined but is fetching data, as while a join is pending:
        // neither the invitation nor the standings fit yet.
        if (!race.IsFinished)
            return race.Joined ? _leaderboardStateHolder : null;

        return race.IsInPrizePlace(checkWon: false) ? _claimStateHolder : _noClaimStateHolder;
    }

    /// <summary>Recreates the rows, the last place first, so that the leader stands at the finish line.</summary>
    private void ShowLeaderboard(RaceEvent race)
    {
        // RefreshView can run many times while the panel is open, so the earlier rows are cleared
        // first to keep them from piling up.
        _leaderboardRoot.RemoveAllActiveChilden();
        List<PlayerRowViewData> rows = PlayerRowViewData.CreateSorted(_accountManager.Profile, race);
        for (int place = rows.Count; place >= 1; place--)
        {
            // Place 1 is at index 0. With three racers the loop takes rows[2], rows[1] and
            // rows[0], so the leader's row is created last.
            SceneObject row = Templates.Copy(_playerTemplate, _leaderboardRoot, active: true);
            row.Get<StartLevelEventPanelPlayerView>()!.Setup(rows[place - 1], place, race, _raceEventVisualConfig);
        }
    }

    private void JoinButtonHandler()
    {
        // Looks the race up again by its id, so the press does nothing if the manager no longer
        // has it.
        if (_raceEventManager.GetRaceEvent(_raceEvent?.Uid) is not { } race)
            return;

        if (!ConnectivityStatusManager.ConnectivityReachable)
        {
            ShowOfflineText(_joinButton);
            return;
        }

        race.TryJoinRace((isJoined, _) =>
        {
            // Runs for either answer, and before the check below, so the manager gets the result
            // even if the panel was closed or destroyed meanwhile.
            _raceEventManager.CollectEventInitialSetup(isJoined, race, closeAction: null);
            // The modal may be gone by the time the answer comes. Only a live, visible panel may
            // redraw itself and show a floating text.
            if (this.IsAlive() && SceneObject.ActiveInHierarchy && !isJoined)
                HandleFailedJoin(race);
        });
        // Redraws without waiting for the answer. While the race is fetching and not yet joined,
        // ChooseState returns null, which takes the join button away and prevents a second press.
        // Unlike Update, this call ignores suppression.
        TryToShow(_isRetryModal);
    }

    /// <summary>Tells the player why, and brings the invitation back if the race still runs: no update follows.</summary>
    private void HandleFailedJoin(RaceEvent race)
    {
        // Chooses the race afresh, so one that should no longer show disappears instead of
        // offering the invitation again.
        Update();
        // A failure within the race's time span is put down to the connection, and one outside it
        // to the race being over.
        _overlayDialogManager.ShowFloatingText(
            Transform, race.WithinTimeSpan ? "OFFLINE_CONNECTION_PROBLEM" : "START_LEVEL_EVENT_OVER");
    }

    private void ShowEventButtonHandler()
    {
        // In the retry modal the panel only informs: its event button opens nothing.
        if (_isRetryModal || _raceEvent is null)
            return;

        if (_raceEventManager.TryToShowRace(_raceEvent, ShowMode.Delayed, RaceInfoOpeningReason.Start))
            _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<StartLevelEventPanelShownCallbackEvent>());
        else
            ShowOfflineText(_showEventButton);
    }

    private void ShowOfflineText(UiButton button) =>
        _overlayDialogManager.ShowFloatingText(button.Transform, "OFFLINE_CONNECTION_PROBLEM");
}
