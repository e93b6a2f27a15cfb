/*
 * Drives one showing of a race's standings, from waiting for data to settling the race after the
 * modal has hidden. Setup supplies the race, then OnShow subscribes to the view's buttons and
 * starts a coroutine that either fills the view or closes the modal with a notice. If time runs
 * out meanwhile, ShowEnd replaces that wait with a forced fetch of the result. The button handlers
 * only record what was clicked and start closing, and OnPostHide reads those flags to choose
 * between level flow, claim and loss.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Routines;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Races.Standings;

/// <summary>
/// Shows the standings of a race, and settles a finished race when the modal closes, unless it leads to the explanation.
/// </summary>
/// <remarks>
/// The standings are read once for each showing. A running race shows those at hand. One that is finished, is still being joined
/// or has no standings yet waits for the request in flight, and the modal closes itself if that brings none. A race whose time
/// runs out while the modal shows gets its result there.
/// </remarks>
public abstract class RaceCompetitionModalController : EventBaseModalsController<IRaceCompetitionModalViewPresenter>
{
    /// <summary>The backend's clock may be a little behind.</summary>
    private const float SecondsUntilResult = 1;

    private RaceEvent _raceEvent = null!;
    private IAccountManager _accountManager = null!;
    private IRaceEventManager _raceEventManager = null!;
    private ILocalizationManager _localizationManager = null!;
    private GenericModalFactory _genericModals = null!;
    /// <summary>
    /// Set while WaitForFetchingDone runs. The coroutine clears it when its wait ends, and
    /// StopWaiting clears it when the wait is cut short.
    /// </summary>
    private Routine? _fetchingWaitRoutine;
    /// <summary>
    /// The three flags tell OnPostHide how the modal was left. OnShow resets them, as the
    /// controller can be shown again.
    /// </summary>
    private bool _continueButtonClicked;
    private bool _startAgainButtonClicked;
    private bool _infoButtonClicked;

    protected override string EventName => _raceEvent.Texts.EventNameText;

    /// <summary>
    /// Null once the race is no longer launched or its time left has reached zero, so a finished
    /// race reports no running period.
    /// </summary>
    protected override DateTime? RunningPeriod =>
        _raceEvent.IsLaunched && _raceEvent.GetTimeLeft() > TimeSpan.Zero ? _raceEvent.GetStartTimestamp() : null;

    /// <summary>Whether there is anything to show. Of a finished race that is only its result.</summary>
    private bool HasStandings =>
        _raceEvent is { Joined: true, RemoteDataLoaded: true } and ({ IsFinished: false } or { HasFinalStandings: true });

    /// <summary>
    /// Must run before a showing, since the event name, the period and the waiting all read the
    /// race without a null check.
    /// </summary>
    public void Setup(RaceEvent raceEvent)
    {
        _raceEvent = raceEvent;
        EventUid = raceEvent.Uid;
    }

    protected override void OnInitializeByContext(IContext context)
    {
        _accountManager = context.Resolve<IAccountManager>();
        _raceEventManager = context.Resolve<IRaceEventManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _genericModals = context.Resolve<GenericModalFactory>();
        base.OnInitializeByContext(context);
    }

    protected override void OnShow()
    {
        base.OnShow();
        _continueButtonClicked = _startAgainButtonClicked = _infoButtonClicked = false;
        _raceEvent.TriggerLiveOpsEvent(RaceEvent.LiveOpsSnapshot);
        Subscribe();
        StopWaiting();
        _fetchingWaitRoutine = CoroutineExecutor.StartCoroutine(WaitForFetchingDone());
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
        StopWaiting();
    }

    protected override void OnCloseButtonClicked()
    {
        // While LeaveRace is pending the close button does nothing, so the player can't close the
        // modal before the answer decides what follows.
        if (!_startAgainButtonClicked)
            base.OnCloseButtonClicked();
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();

        // Without the final standings the player may seem to be first. The race is settled at a later showing.
        if (!HasStandings)
            return;

        _raceEvent.HandleAfterSeen(_accountManager.Profile);
        if (_infoButtonClicked)
            return;

        // A running race, or one whose data is still being submitted, is neither claimed nor lost
        // here. Only the continue button leads on from it.
        if (!_raceEvent.IsFinished || _raceEvent.SubmittingDataNow)
        {
            if (_continueButtonClicked)
                _raceEventManager.EnterLevelFlow();
        }
        else if (_raceEvent.IsInPrizePlace(checkWon: true))
        {
            _raceEventManager.ClaimRewardFor(_raceEvent);
        }
        else if (!_startAgainButtonClicked)
        {
            // Skipped after a restart, because LeaveRace has already taken the player out of the
            // race.
            _raceEventManager.HandleLoss(_raceEvent);
        }
    }

    protected override IEnumerator ShowEnd()
    {
        // The first wait has to end here, or it could fill the view or close the modal while this
        // one is still waiting for the result.
        StopWaiting();
        View!.SetLoadingStateActive(true);
        yield return WaitCache.Seconds(SecondsUntilResult);

        if (!_raceEvent.FetchingDataNow)
            _raceEvent.TryFetchRaceRemoteData(force: true);

        while (_raceEvent.FetchingDataNow && ConnectivityStatusManager.ConnectivityReachable)
            yield return null;

        // HasStandings alone would also accept a race that still counts as running, so the finish
        // is checked too.
        if (HasStandings && _raceEvent.IsFinished)
            Fill(View);
        else
            MakeWayForNotice();
    }

    private IEnumerator WaitForFetchingDone()
    {
        // A joined, running race with loaded data gives false even during a fetch, and fills after
        // one frame. A finished race gives true during a fetch, even if it already has final
        // standings.
        bool mustWait = _raceEvent.FetchingDataNow && (!HasStandings || _raceEvent.IsFinished);
        View!.SetLoadingStateActive(mustWait);
        // Hands the race to the view, which needs it for its buttons and prize bubble, so this
        // must come before Fill.
        View.RefreshRemoteDataIndependent(_raceEvent);
        // Yielding even without a wait keeps the clearing of the field below from running before
        // OnShow has assigned it.
        yield return null;

        while (mustWait && _raceEvent.FetchingDataNow && ConnectivityStatusManager.ConnectivityReachable)
            yield return null;

        _fetchingWaitRoutine = null;
        // If the connection dropped during a required wait, the fetch is still in flight and the
        // standings at hand are not shown.
        if (HasStandings && !(mustWait && _raceEvent.FetchingDataNow))
        {
            Fill(View);
            yield break;
        }

        Hide();
        _genericModals.ShowWithOkButton(
            _raceEvent.Texts.EventNameText,
            _localizationManager.getLocalizedText("OFFLINE_CONNECTION_PROBLEM"),
            callback: null,
            autocloseOnOk: true);
    }

    private void Fill(IRaceCompetitionModalViewPresenter view)
    {
        var viewModel = RaceCompetitionViewModel.Create(_accountManager, _raceEvent);
        view.SetLoadingStateActive(false);
        // The prizes are first drawn from LastScore, and the transition then moves them to
        // CurrentScore. With a goal of 10 and scores of 8 then 10, the claim button starts hidden
        // and pops in.
        view.RefreshRemoteDataDependent(viewModel);
        view.StartTransitionToActualState(viewModel);
        if (!_raceEvent.WasNotIntroduced)
            return;

        view.AutoShowRewardSpeechBubble();
        _raceEvent.MarkAsIntroduced();
    }

    private void StopWaiting()
    {
        CoroutineExecutor.StopCoroutine(_fetchingWaitRoutine);
        _fetchingWaitRoutine = null;
    }

    private void Subscribe()
    {
        // Removing the handlers first keeps a repeated showing from attaching them twice, which
        // would run each click twice.
        Unsubscribe();
        View!.ClaimButtonEvent += OnCloseClicked;
        View.InfoButtonEvent += InfoButtonHandler;
        View.ContinueButtonEvent += ContinueButtonHandler;
        View.StartAgainButtonEvent += StartAgainButtonHandler;
    }

    private void Unsubscribe()
    {
        View?.ClaimButtonEvent -= OnCloseClicked;
        View?.InfoButtonEvent -= InfoButtonHandler;
        View?.ContinueButtonEvent -= ContinueButtonHandler;
        View?.StartAgainButtonEvent -= StartAgainButtonHandler;
    }

    private void ContinueButtonHandler()
    {
        _continueButtonClicked = true;
        OnCloseClicked();
    }

    private void InfoButtonHandler()
    {
        // Set before closing, so that OnPostHide leaves the race unsettled. The local copy keeps
        // the callback on this race even if Setup is given another.
        _infoButtonClicked = true;
        RaceEvent race = _raceEvent;
        _raceEventManager.ShowRaceInfo(
            race, () => _raceEventManager.TryToShowRace(race, ShowMode.Delayed, RaceInfoOpeningReason.Start));
        OnCloseClicked();
    }

    private void StartAgainButtonHandler()
    {
        _startAgainButtonClicked = true;
        RaceEvent race = _raceEvent;
        // Read before leaving, while the player still has a place in the race, and passed on to
        // the next showing.
        int place = race.GetOwnPlace();
        race.LeaveRace(hasLeft =>
        {
            // A screen change may have closed the modal meanwhile.
            if (!IsVisible())
                return;

            if (!hasLeft)
            {
                // Makes the close button work again, and lets a later close settle the loss.
                _startAgainButtonClicked = false;
                View!.HandleFailedStart();
                return;
            }

            Hide();
            _raceEventManager.TryToShowRace(race, ShowMode.Immediate, RaceInfoOpeningReason.Start, place);
        });
    }
}
