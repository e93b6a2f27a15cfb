/*
 * Drives the modal of one royale round from setup to settlement. Setup must run before the modal
 * is shown, since the title and the showing read the view model it builds. OnShow hands that model
 * to the view and subscribes to its buttons, ShowEnd rebuilds it from the current round, and
 * OnPostHide settles the round through the manager. While _royaleEvent is set the showing is
 * unsettled; _viewModel keeps what the player was shown, and settling compares it with the live
 * round.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Races;
using Tilewind.Meta.Royale.Pages;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Royale.Round;

/// <summary>Shows the player's round, and settles it when the modal closes, whichever way it is closed.</summary>
public sealed class RoyaleEventMainModalController : EventBaseModalsController<IRoyaleEventMainModalPresenter>
{
    private IPlayerManager _playerManager = null!;
    private IRoyaleEventManager _royaleEventManager = null!;
    private RoyaleEventMainModalViewModel _viewModel = null!;
    private EventAutoshowCondition _condition;
    private Action? _closeCallback;

    /// <summary>Null once the showing is settled.</summary>
    private RoyaleEvent? _royaleEvent;

    protected override string EventName => _viewModel.MainTitle;

    protected override DateTime? RunningPeriod =>
        _royaleEvent is { IsEventFinished: false } royale ? royale.GetStartTimestamp() : null;

    /// <summary>
    /// Judged by the change that was shown, not by the live round, so a win that came after the
    /// view model was built does not count here.
    /// </summary>
    private bool ShouldClaimReward =>
        _viewModel.ChangeType == RoyaleEventChangeType.WinRound && _condition != EventAutoshowCondition.Match3;

    /// <summary>
    /// The getter reads the live round, so this can turn true while the modal is open.
    /// </summary>
    private bool EventFinished => _viewModel.TimeLeftGetter(null) == TimeSpan.Zero;

    public void Setup(EventAutoshowCondition condition, RoyaleEvent royaleEvent, Action? closeCallback)
    {
        _condition = condition;
        _royaleEvent = royaleEvent;
        _closeCallback = closeCallback;
        EventUid = royaleEvent.Uid;
        _viewModel = RoyaleEventMainModalViewModel.CreateViewModel(royaleEvent);
    }

    public override void Destroy()
    {
        base.Destroy();
        Unsubscribe();
    }

    protected override void OnInitializeByContext(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _royaleEventManager = context.Resolve<IRoyaleEventManager>();
        base.OnInitializeByContext(context);
    }

    protected override void OnShow()
    {
        View!.Setup(_viewModel);
        base.OnShow();
        _playerManager.Player?.MarkAsVisited(ModalsType.RoyaleEventMainModal);
        _royaleEvent?.TriggerLiveOpsEvent(RaceEvent.LiveOpsSnapshot);
        // Drops the handlers of an earlier OnShow first, so that one press is not handled twice.
        Unsubscribe();
        View.TapToContinueButtonPressed += OnTapToContinue;
        View.InfoModalButtonPressed += OnInfoButton;
    }

    /// <summary>
    /// A round that is won keeps its look: it is still to be claimed. One that is gone, as after a week's sleep, leaves a notice.
    /// </summary>
    protected override IEnumerator ShowEnd()
    {
        RoyaleEvent royale = _royaleEvent = _royaleEventManager.GetCurrent(_royaleEvent!);
        if (!royale.Joined)
        {
            MakeWayForNotice();
            yield break;
        }

        // Expiry is checked before the view model is built, because the model copies ChangeType at
        // that moment.
        royale.CheckForTimeExpiration();
        _viewModel = RoyaleEventMainModalViewModel.CreateViewModel(royale);
        View!.Setup(_viewModel);
        yield break;
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
    }

    protected override void OnPostHide()
    {
        if (_royaleEvent is null)
            return;

        RoyaleEvent royale = _royaleEventManager.GetCurrent(_royaleEvent);
        Action? closeCallback = _closeCallback;
        // Both fields are cleared before settling and before the callback. A nested call then
        // returns at the null check, and a Setup made from within the callback is not wiped
        // afterwards.
        _royaleEvent = null;
        _closeCallback = null;
        Settle(royale);
        closeCallback?.Invoke();
        base.OnPostHide();
    }

    private void Settle(RoyaleEvent royale)
    {
        // A won round ends only together with its payment, and one that has run out only when the player was told. Otherwise it
        // waits for a later showing.
        royale.CheckForTimeExpiration();
        // Read before ProcessAfterViewing, so that the check below and the claim after it rest on
        // the same answer.
        bool isWon = royale.RoundWon;
        // True when time ran out behind another view: the live type is TimeIsOut, but the type on
        // show is not. A win shown under the Match3 condition is also left alone, as
        // ShouldClaimReward is then false.
        bool hasRunOutUnseen = royale.ChangeType == RoyaleEventChangeType.TimeIsOut && royale.ChangeType != _viewModel.ChangeType;
        if (hasRunOutUnseen || (isWon && !ShouldClaimReward))
            return;

        royale.ProcessAfterViewing();
        if (isWon)
            _royaleEventManager.ClaimRewardFor(royale);

        royale.HandleReleaseAfterViewing();
    }

    private void Unsubscribe()
    {
        View?.TapToContinueButtonPressed -= OnTapToContinue;
        View?.InfoModalButtonPressed -= OnInfoButton;
    }

    private void OnTapToContinue()
    {
        // Play goes on only if there is neither a reward to claim nor an ended event. Closing
        // follows in both cases, and leads to the settling in OnPostHide.
        if (!ShouldClaimReward && !EventFinished)
            _royaleEventManager.EnterLevelFlow();

        OnCloseClicked();
    }

    private void OnInfoButton()
    {
        if (_royaleEvent is { } royale)
            ModalsBuilder.ShowTutorial(new RoyaleEventTutorialModel(royale), ShowMode.Immediate);
    }
}
