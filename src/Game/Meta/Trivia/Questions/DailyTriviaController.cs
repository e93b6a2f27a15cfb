/*
 * Connects the view of the daily question to whoever opened the modal. Setup or SetupAsAnswered
 * must store the question before the modal is shown. OnShow then subscribes to the view and hands
 * it the question, and an answer travels from the view's event through AnsweredHandler to the
 * stored callback. Hiding or disposing drops both the subscription and the callback, so a new
 * showing needs a new Setup to report answers.
 */
using Tilewind.App.Contexts;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>The modal of the daily question. It passes the answer on to <see cref="DailyTriviaManager"/>.</summary>
public sealed class DailyTriviaController : BaseModalsController<IDailyTriviaViewPresenter>
{
    private IUIWalletManager _uiWalletManager = null!;
    private TriviaData _trivia;
    private Action<int>? _answeredCallback;

    public override bool ShouldHideHud => true;

    public void Setup(TriviaData trivia, Action<int> onAnswered) => (_trivia, _answeredCallback) = (trivia, onAnswered);

    /// <summary>
    /// With no callback, AnsweredHandler ignores whatever the view raises.
    /// </summary>
    public void SetupAsAnswered(TriviaData trivia) => (_trivia, _answeredCallback) = (trivia, null);

    public override void DisposeContext()
    {
        base.DisposeContext();
        StopListening();
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _uiWalletManager = context.Resolve<IUIWalletManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Removing first keeps a single subscription if OnShow runs again without a hide in
        // between; otherwise one tap would report the answer twice.
        View!.Answered -= AnsweredHandler;
        View.Answered += AnsweredHandler;
        View.Setup(_trivia);
    }

    protected override void OnHide()
    {
        base.OnHide();
        StopListening();
    }

    protected override void OnPostHide()
    {
        const string closed = DauInteractions.TapOnAutoPopups.DailyTriviaClose;
        const string left = DauInteractions.TapOnAutoPopups.DailyTriviaClicks;
        base.OnPostHide();

        // Only the reward of a right answer that was tapped away has flown by now.
        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.DailyTrivia);
        DauInteractions.TapOnAutoPopups.LogIfExpected(ClosedIntentionally ? closed : left, _trivia.Uid ?? "");
        DauInteractions.TapOnAutoPopups.ClearAwaitLogs(closed, left);
    }

    private void AnsweredHandler(int answerIndex) => _answeredCallback?.Invoke(answerIndex);

    private void StopListening()
    {
        // Runs on hide and again on dispose, so it has to bear a missing view and a second call.
        View?.Answered -= AnsweredHandler;
        _answeredCallback = null;
    }
}
