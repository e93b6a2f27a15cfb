/*
 * Runs the leaderboard modal from its opening to the claim. Setup has to store the event first;
 * OnShow then connects the view's buttons and starts ShowStandings, which checks the data frame by
 * frame until it can fill the view or has to hide the modal. ShowEnd stops that routine and
 * fetches the final standings itself. OnPostHide clears GameEvent, claims what is due and reports
 * to the close callback. Work that finishes late compares or checks GameEvent to learn whether the
 * modal still belongs to it.
 */
using System.Collections;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.CompetitionScreens.Pages;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>Shows a competition's league group, submits a run, and claims the result of a competition that has ended.</summary>
/// <remarks>
/// It waits for standings that are on their way, and closes if there are none to show. Closing an ended competition claims its
/// result only with the final standings; without them the result stays for a later opening. A competition that ends while the
/// modal shows gets its final standings there.
/// </remarks>
public class EventLeaderboardModalController : EventBaseModalsController<IEventLeaderboardViewPresenter>
{
    /// <summary>The longest wait for a refresh while older standings could be shown.</summary>
    private const double PatienceSeconds = 2;

    private IPlayerManager _playerManager = null!;
    private IGameEventManager _gameEventManager = null!;
    private GenericModalFactory _genericModalFactory = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private Action<EventLeaderboardCallbackCode, bool>? _closeCallback;
    private Routine? _fetchRoutine;
    /// <summary>
    /// Tells the close callback whether the player chose to play on. OnShow resets it, so an
    /// earlier opening has no influence.
    /// </summary>
    private bool _okayButtonPressed;

    /// <summary>Null after the modal has hidden.</summary>
    protected CompetitionGameEvent? GameEvent { get; private set; }

    protected override string EventName => GameEvent?.NameText ?? "";

    protected override DateTime? RunningPeriod => GameEvent?.RunningPeriod;

    /// <param name="gameEvent">The competition.</param>
    /// <param name="closeCallback">Receives whether a result was claimed, and whether the player chose to play on.</param>
    public void Setup(CompetitionGameEvent? gameEvent, Action<EventLeaderboardCallbackCode, bool>? closeCallback)
    {
        // A routine that still waits for the previous event would otherwise fill the view with
        // that event's standings or hide the modal.
        StopFetching();
        (GameEvent, EventUid, _closeCallback) = (gameEvent, gameEvent?.Uid ?? "", closeCallback);
        if (gameEvent is null)
            QzvDebug.LogError(LogCat.Events, "Attempt to setup leaderboard with null event!");
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _playerManager = context.Resolve<IPlayerManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _genericModalFactory = context.Resolve<GenericModalFactory>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
    }

    protected override void PlayOpenningSound() => AudioProxy.PlaySound("GameEventAllJigsawsRevealed");

    protected override void OnShow()
    {
        base.OnShow();
        _okayButtonPressed = false;
        _playerManager.Player?.MarkAsVisited(ModalsType.EventLeaderboard);
        // Removing the handlers first keeps each one attached once if OnShow runs again without a
        // hide in between; a doubled handler would submit twice for one tap.
        Unsubscribe();
        View!.OnOkayButton += OnOkayButtonPressed;
        View.OnSubmitButton += OnSubmitButtonPressed;
        View.OnRewardsButton += OnRewardsButtonPressed;
        View.RulesButtonClicked += OnRulesButtonPressed;
        View.OnInfoButton += OnInfoButtonPressed;
        View.HeaderButtonClicked += OnHeaderButtonPressed;
        StopFetching();
        _fetchRoutine = CoroutineExecutor.StartCoroutine(ShowStandings(GameEvent));
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
        StopFetching();
    }

    protected override void OnPostHide()
    {
        // Read before GameEvent is cleared, because RunningPeriod is null from then on. The fields
        // are cleared before any callback runs, so a callback that calls Setup again keeps its new
        // event.
        bool isSeen = !HasNextPeriodBegun;
        (CompetitionGameEvent? gameEvent, Action<EventLeaderboardCallbackCode, bool>? callback) = (GameEvent, _closeCallback);
        (GameEvent, _closeCallback) = (null, null);
        // An event whose next period has begun isn't marked clean, since the player has seen only
        // the earlier one.
        if (isSeen && gameEvent is { IsLaunched: true })
            gameEvent.MarkClean();

        if (gameEvent is { IsEnded: true } && !LacksFinalStandings(gameEvent))
        {
            // The claim comes before the callback, so a caller that receives Ended finds it
            // already made.
            _gameEventManager.ClaimRewardsFor(gameEvent);
            if (gameEvent.SpecialType == SpecialCompetitionEventType.SideMap)
                gameEvent.TryProcessSpecialEvent();

            callback?.Invoke(EventLeaderboardCallbackCode.Ended, _okayButtonPressed);
        }
        else
        {
            // Reached by a running competition, by an ended one without its final result, and by a
            // null event.
            callback?.Invoke(EventLeaderboardCallbackCode.Default, _okayButtonPressed);
        }

        base.OnPostHide();
    }

    /// <summary>Replaces the running standings by the final ones. A notice does if there are none or nothing was won.</summary>
    protected override IEnumerator ShowEnd()
    {
        // Otherwise ShowStandings could refresh or hide the modal while this routine waits.
        StopFetching();
        CompetitionGameEvent gameEvent = GameEvent!;
        if (gameEvent.IsEnded)
        {
            ShowLoading(gameEvent);
            // An update that is already running isn't started again; the loop below waits for that
            // one.
            if (!gameEvent.IsUpdatingDataNow)
                gameEvent.UpdateRemoteDataIfNeeded();

            while (gameEvent is { IsEnded: true, IsUpdatingDataNow: true })
                yield return null;
        }

        // IsEnded is read again because it may have changed during the wait, which also ends the
        // loop above.
        if (gameEvent.IsEnded && !LacksStandings(gameEvent))
            View!.Refresh(EventLeaderboardViewModel.CreateViewModel(gameEvent));
        else
            MakeWayForNotice();
    }

    protected virtual void OnOkayButtonPressed()
    {
        _okayButtonPressed = true;
        Hide();
    }

    private static bool LacksFinalStandings(CompetitionGameEvent gameEvent) =>
        gameEvent is { IsEnded: true, IsResultKnown: false };

    /// <summary>
    /// Cached opponents are enough while the competition runs. Once it has ended, the same list
    /// counts as lacking until the result is known.
    /// </summary>
    private static bool LacksStandings(CompetitionGameEvent gameEvent) =>
        gameEvent.CachedOpponents is null || LacksFinalStandings(gameEvent);

    /// <summary>
    /// Can be called at any time, even without a view: removing a handler that isn't attached has
    /// no effect.
    /// </summary>
    private void Unsubscribe()
    {
        View?.OnOkayButton -= OnOkayButtonPressed;
        View?.OnSubmitButton -= OnSubmitButtonPressed;
        View?.OnRewardsButton -= OnRewardsButtonPressed;
        View?.RulesButtonClicked -= OnRulesButtonPressed;
        View?.OnInfoButton -= OnInfoButtonPressed;
        View?.HeaderButtonClicked -= OnHeaderButtonPressed;
    }

    private void StopFetching()
    {
        if (_fetchRoutine is not null)
            CoroutineExecutor.StopCoroutine(_fetchRoutine);

        _fetchRoutine = null;
    }

    private IEnumerator ShowStandings(CompetitionGameEvent? gameEvent)
    {
        // Decides whether closing is followed by the connection notice. Being offline sets it from
        // the start, which also prevents a request below.
        bool wasAsked = !ConnectivityStatusManager.ConnectivityReachable;
        if (gameEvent is not null)
        {
            if (LacksStandings(gameEvent) && !gameEvent.IsUpdatingDataNow && !wasAsked)
                gameEvent.UpdateRemoteDataIfNeeded();

            // Read after the request, so it covers an update started here as well as one that was
            // already under way. If neither is running and the player is online, the modal closes
            // without a notice.
            wasAsked |= gameEvent.IsUpdatingDataNow;
            if (gameEvent.IsUpdatingDataNow || LacksStandings(gameEvent))
                ShowLoading(gameEvent);

            double patienceEnd = FrameTime.UnscaledNow + PatienceSeconds;
            // Without usable standings, the wait lasts as long as the update does. With older ones
            // it ends after 2 seconds at the latest, and those are shown. Unscaled time keeps the
            // limit independent of the game's time scale.
            while (gameEvent.IsUpdatingDataNow && (LacksStandings(gameEvent) || FrameTime.UnscaledNow < patienceEnd))
                yield return null;

            if (!LacksStandings(gameEvent))
            {
                View!.Refresh(EventLeaderboardViewModel.CreateViewModel(gameEvent));
                yield break;
            }
        }

        // A modal can't be closed from within its own showing.
        yield return null;
        // Cleared before Hide, because OnHide calls StopFetching, which would otherwise stop this
        // routine from within itself, before the notice.
        _fetchRoutine = null;
        Hide();
        if (wasAsked)
            _genericModalFactory.ShowNoConnectionModal();
    }

    /// <summary>
    /// Refreshes the view with the event's model but without Items, so that the rest of the data is
    /// there while the rows are awaited.
    /// </summary>
    private void ShowLoading(CompetitionGameEvent gameEvent)
    {
        var model = EventLeaderboardViewModel.CreateViewModel(gameEvent);
        model.Items = null;
        View!.Refresh(model);
    }

    private void OnSubmitButtonPressed(Transform anchor)
    {
        // Ignores the tap while an update is running, after the competition has ended, or once
        // GameEvent is null.
        if (GameEvent is not { IsUpdatingDataNow: false, IsEnded: false } gameEvent)
            return;

        if (!ConnectivityStatusManager.ConnectivityReachable)
        {
            _overlayDialogManager.ShowFloatingText(anchor, "OFFLINE_CONNECTION_PROBLEM");
            return;
        }

        // Locks the buttons until the answer arrives, so that a second tap can't submit the score
        // again.
        View!.SetButtonsInteractible(false);
        View.HandleContentChangeStarted();
        gameEvent.Leaderboard.SubmitCurrentScore(items =>
        {
            // The answer may arrive after the modal has closed or has been set up for another
            // event; the view must then be left alone.
            if (GameEvent != gameEvent || !IsVisible())
                return;

            View.SetButtonsInteractible(true);
            // A submission succeeds only if items arrive and no action is left to the player.
            // Anything else rebuilds the view from the event's present state and shows the
            // connection message.
            if (items is not null && gameEvent.GetCurrentAction() == CompetitionEventAvailableAction.None)
            {
                View.HandleSubmitEnded(items, gameEvent.Leaderboard.GetSubmittedScore(), gameEvent.CachedLeague);
                return;
            }

            View.Refresh(EventLeaderboardViewModel.CreateViewModel(gameEvent));
            _overlayDialogManager.ShowFloatingText(anchor.Parent!, "OFFLINE_CONNECTION_PROBLEM");
        });
    }

    private void OnRewardsButtonPressed() => ShowInfoModal(new CompetitionEventLeagueRewardsModel(GameEvent!));

    private void OnRulesButtonPressed() => ShowInfoModal(new CompetitionEventRulesModel());

    private void OnInfoButtonPressed() => ShowInfoModal(new CompetitionEventTutorialModel(GameEvent!, skipCompetitors: false));

    private void OnHeaderButtonPressed()
    {
        SetGoStatus(false);
        _gameEventManager.ShowInformationModal(GameEvent!, isOkay =>
        {
            // On okay the modal closes and its view stays hidden; otherwise the view comes back.
            // The null check covers a modal that closed while the information was open.
            if (isOkay && GameEvent is not null)
                Hide();
            else
                SetGoStatus(true);
        });
    }

    /// <summary>
    /// The view is hidden before the tutorial opens and returns through the tutorial's callback.
    /// </summary>
    private void ShowInfoModal(GenericTutorialModel model)
    {
        SetGoStatus(false);
        ModalsBuilder.ShowTutorial(model, ShowMode.Immediate, () => SetGoStatus(true));
    }

    /// <summary>Hides the view behind another modal, or brings it back unless this one has been closed meanwhile.</summary>
    private void SetGoStatus(bool isActive)
    {
        if (GameEvent is null)
            return;

        (View as ViewPresenter)?.SetGoActive(isActive);
        // Comes after the activation above, so the content is refreshed on a view that is active
        // again.
        if (isActive)
            View?.RefreshContentOnEnabling();
    }
}
