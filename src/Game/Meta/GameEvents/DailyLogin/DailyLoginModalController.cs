/*
 * Connects the calendar view to the login manager for as long as the modal is shown. Showing
 * subscribes to both sides and hands the view the current data; a new day then updates it, and
 * claims go straight to the manager. Hiding drops the subscriptions, and the close callback runs
 * afterwards with the play button's flag. The manager passes that callback through Setup before it
 * shows the modal.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.GameEvents.Sweepstakes;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents.DailyLogin;

/// <summary>The modal of the login calendar. It takes all it shows from the manager, so a link can open it as well.</summary>
public sealed class DailyLoginModalController : BaseModalsController<IDailyLoginViewPresenter>
{
    private DailyLoginManager _dailyLoginManager = null!;
    private Action<bool>? _closeCallback;
    private bool _playButtonClicked;

    /// <param name="closeCallback">Receives whether the play button closed the modal.</param>
    public void Setup(Action<bool> closeCallback) => _closeCallback = closeCallback;

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
        _closeCallback = null;
    }

    protected override void OnInitializeByContext(IContext context)
    {
        _dailyLoginManager = context.Resolve<DailyLoginManager>();
        base.OnInitializeByContext(context);
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Removes handlers left from an earlier show, so that one press cannot claim or log twice.
        Unsubscribe();
        _dailyLoginManager.DayChanged += OnDayChanged;
        View!.InfoButtonPressedEvent += ShowInfo;
        View.TermsButtonPressedEvent += LogTerms;
        View.PlayButtonPressedEvent += Play;
        View.ClaimCurrentDayEvent += _dailyLoginManager.TryClaimCurrentDay;
        _playButtonClicked = false;

        // Must come before the reads below, since it may bind another event or clear the claimed
        // days.
        _dailyLoginManager.UpdateGameEvent();
        SweepstakesGameEvent? gameEvent = _dailyLoginManager.GameEvent;
        View.Setup(
            _dailyLoginManager.RewardsByDay,
            _ => gameEvent?.GetTimeLeft() ?? TimeSpan.Zero,
            _dailyLoginManager.ClaimedDays,
            _dailyLoginManager.CurrentDay,
            _dailyLoginManager.GetRemainingTimeToClaim);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        Action<bool>? callback = _closeCallback;
        // Cleared before the call, so each Setup gets at most one callback, even if the callback
        // shows the modal again.
        _closeCallback = null;
        callback?.Invoke(_playButtonClicked);
    }

    private static void LogTerms() =>
        SweepstakesTaps.Log(DauInteractions.Sweepstakes.Terms, DauInteractions.Sweepstakes.SweepstakesDailyCollect);

    private void Unsubscribe()
    {
        _dailyLoginManager.DayChanged -= OnDayChanged;
        View?.InfoButtonPressedEvent -= ShowInfo;
        View?.TermsButtonPressedEvent -= LogTerms;
        View?.PlayButtonPressedEvent -= Play;
        View?.ClaimCurrentDayEvent -= _dailyLoginManager.TryClaimCurrentDay;
    }

    /// <summary>
    /// The claimed days are the manager's live list, so only the view's tiles need refreshing.
    /// </summary>
    private void OnDayChanged() => View!.UpdateState(_dailyLoginManager.ClaimedDays, _dailyLoginManager.CurrentDay);

    private void ShowInfo() => _dailyLoginManager.ShowInfoModal(hideCallback: null);

    private void Play()
    {
        // Set before hiding, because the close callback reads it.
        _playButtonClicked = true;
        Hide();
    }
}
