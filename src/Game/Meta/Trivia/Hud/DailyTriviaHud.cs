/*
 * Keeps the daily question's side button in step with DailyTriviaManager. ShouldBeShown asks the
 * manager again for the current screen, and two signals make the button check it: a
 * TriviaShowRequested message and the manager's DailyTriviaAnswered event. A tap is logged and
 * then opens the question. OnInit has to run before the rest, since the visibility check, the tap
 * and the subscriptions use the manager it resolves.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Hud;
using Tilewind.Services.Analytics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Trivia.Hud;

/// <summary>The side button of the day's question. It leaves when the question is answered.</summary>
public sealed class DailyTriviaHud : GenericHudComponent
{
    private DailyTriviaManager _dailyTriviaManager = null!;

    protected override bool ConnectionDependent => false;

    protected override INotifierStatus Notifier => NotificationManager.GetDailyTriviaNotifier();

    protected override bool ShouldShowTimer { get; set; }

    protected override bool ShouldShowDebugButton => false;

    protected override bool ShouldBeShown => _dailyTriviaManager.ShouldShowHud(GetCurrentScreenType());

    protected override InterruptionData InterruptionButtonAction =>
        new() { Action = ButtonAction, ModalsFilter = [ModalsType.DailyTrivia] };

    protected override void OnInit(IContext context) => _dailyTriviaManager = context.Resolve<DailyTriviaManager>();

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }

    protected override void ButtonAction()
    {
        // Logged before Show, so that the entry holds the notifier status as it was at the tap.
        HudTaps.Log(DauInteractions.TapOnHud.DailyTrivia, notifierStatus: Notifier.GetStatus());
        _dailyTriviaManager.Show(showStoreOnHide: false, autoPopup: false);
    }

    protected override void Subscribe()
    {
        base.Subscribe();
        EventDispatcher.AddListener<TriviaShowRequested>(OnShowRequested);
        _dailyTriviaManager.DailyTriviaAnswered += RefreshVisibility;
    }

    /// <summary>
    /// Mirrors Subscribe. Any listener added there has to be removed here too, or the manager and
    /// the dispatcher keep calling a button that has stopped listening.
    /// </summary>
    protected override void Unsubscribe()
    {
        base.Unsubscribe();
        EventDispatcher.RemoveListener<TriviaShowRequested>(OnShowRequested);
        _dailyTriviaManager.DailyTriviaAnswered -= RefreshVisibility;
    }

    private void OnShowRequested(TriviaShowRequested message) => RefreshVisibility();
}
