/*
 * Runs the modal of the daily question as a header with two screens in turn. Setup resets all
 * three and opens on the question or, if DailyTriviaManager already holds an answer, on the
 * reveal. A tapped answer goes out through Answered before the screens switch, and continuing from
 * the reveal sends the reward flying and closes the modal. The answer and the streak are read from
 * the manager; only the question is kept here.
 */
using Tilewind.App.Contexts;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>Shows the daily question and then its answer. An answered question opens on the answer.</summary>
public sealed class DailyTriviaViewPresenter : ModalsViewPresenter, IDailyTriviaViewPresenter
{
    [Authored]
    internal DailyTriviaHeader _header = null!;

    [Authored]
    internal DailyTriviaQuestionScreen _questionScreen = null!;

    [Authored]
    internal DailyTriviaAnswerScreen _answerScreen = null!;

    private IUIWalletManager _uiWalletManager = null!;
    private DailyTriviaManager _dailyTriviaManager = null!;
    private TriviaData _trivia;

    public event Action<int>? Answered;

    public void Setup(TriviaData trivia)
    {
        _trivia = trivia;
        // Starts from hidden screens, so that the answer of an earlier showing cannot stay over a
        // new question.
        ForceHideScreens();
        _header.Show();
        _header.RefreshProgressBar(instant: true);
        CloseButton.SetActiveSafe(true);
        if (_dailyTriviaManager.IsAnswered)
        {
            ShowAnswer(_dailyTriviaManager.AnswerIndex, answered: true);
            return;
        }

        _questionScreen.Setup(trivia, _dailyTriviaManager.TriviaImagesLoader, QuestionAnswerButtonHandler);
        _questionScreen.Show();
    }

    protected override void OnContextInitialized(IContext context)
    {
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _dailyTriviaManager = context.Resolve<DailyTriviaManager>();
        _header.Init(context);
        _questionScreen.Init(context);
        _answerScreen.Init(context);
    }

    protected override void OnHide()
    {
        base.OnHide();
        // The hide can also come while the view is being destroyed, when its screens must not be
        // touched.
        if (this.IsAlive())
            ForceHideScreens();
    }

    protected override void OnCloseButton()
    {
        if (_answerScreen.Blocked)
            return;

        base.OnCloseButton();
        _questionScreen.Hide();
        _answerScreen.Hide();
        _header.Hide();
    }

    private void ForceHideScreens()
    {
        _header.ForceHide();
        _questionScreen.ForceHide();
        _answerScreen.ForceHide();
    }

    private void QuestionAnswerButtonHandler(int answerIndex)
    {
        // A second tap while the question is still fading out would otherwise report another
        // answer.
        if (_dailyTriviaManager.IsAnswered)
            return;

        CloseButton.SetActiveSafe(false);
        // The listener has to record the answer before this returns: ShowAnswer reads
        // IsAnsweredCorrectly and the header reads the new streak from the manager.
        Answered?.Invoke(answerIndex);
        // Skips the drop of an unanswered card, as the answer card takes its place.
        _questionScreen.HideAfterAnswer();
        _header.InvokeAnswerAnimation();
        ShowAnswer(answerIndex, answered: false);
        _header.RefreshProgressBar(instant: false);
    }

    private void ShowAnswer(int answerIndex, bool answered)
    {
        bool correct = _dailyTriviaManager.IsAnsweredCorrectly;
        _answerScreen.Setup(
            _trivia, _dailyTriviaManager.TriviaImagesLoader, correct, answerIndex, AnswerTapToContinueButtonHandler, answered);
        _answerScreen.Show();
    }

    private void AnswerTapToContinueButtonHandler()
    {
        _uiWalletManager.ResetCurrencyInstances();
        if (_answerScreen.Blocked)
            return;

        // Without a base reward no flight is started here and the modal just closes.
        if (_answerScreen.BaseReward is { } reward)
        {
            // Only the place is lent: the wallet would destroy the reward, which shows again tomorrow.
            _uiWalletManager.OverrideFlyingCurrencySourceTransform(WalletCurrencies.RegularCurrency, reward.Transform);
            _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.DailyTrivia);
        }

        OnCloseButton();
    }
}
