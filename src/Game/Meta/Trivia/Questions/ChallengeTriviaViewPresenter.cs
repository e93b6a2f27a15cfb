/*
 * Switches the challenge modal between its question and answer screens. Setup resets both, shows
 * the question and fills the header. A chosen answer is stored and raised through Answered, and
 * the listener then calls ShowAnswerScreen for the reveal. Closing is refused until the reveal has
 * finished, and OnHide releases the question's images.
 */
using Tilewind.App.Contexts;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Trivia.Lists;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>Shows the question of a challenge's round and then its answer.</summary>
public sealed class ChallengeTriviaViewPresenter : ModalsViewPresenter, IChallengeTriviaViewPresenter
{
    [Authored]
    internal ChallengeTriviaHeader _challengeTriviaHeader = null!;

    [Authored]
    internal DailyTriviaQuestionScreen _questionScreen = null!;

    [Authored]
    internal ChallengeTriviaAnswerScreen _answerScreen = null!;

    [Authored]
    internal SceneObject _loadingScreenHolder = null!;

    private ChallengeTriviaManager? _challengeTriviaManager;
    private TriviaData _triviaData;
    /// <summary>
    /// Doubles as the bar's progress: round 3 starts at 3, and a correct answer moves it to 4. With
    /// a maximum of 10, rounds 8 and 9 count as last.
    /// </summary>
    private int _roundNumber;
    private int _answerIndex;

    public event Action<int>? Answered;

    /// <summary>
    /// OnHide releases this loader by the Uid in _triviaData, so that field has to hold the same
    /// question until then.
    /// </summary>
    private TriviaImagesLoader Images => _challengeTriviaManager!.Questions.GetOrCreateTriviaImagesLoader(_triviaData);

    public void Setup(TriviaData trivia, ActiveChallengeData challenge, PBChallengeTriviaCache cache)
    {
        (_triviaData, _roundNumber) = (trivia, challenge.RoundNumber);
        // Drops whatever an earlier question left, even in the middle of a fade, before the
        // screens are filled again.
        ForceHideScreens();
        _questionScreen.Setup(trivia, Images, QuestionAnswerButtonHandler);
        _questionScreen.Show();

        // The players take turns, so each of the last two rounds is somebody's last.
        _answerScreen.Setup(lastRound: _roundNumber >= _challengeTriviaManager!.Rules.ChallengeTriviaMaxProgress - 2);
        _challengeTriviaHeader.Setup(challenge, cache);
        _challengeTriviaHeader.SetupProgressBar(_roundNumber, instant: true);
    }

    public void ShowAnswerScreen()
    {
        // The index has to follow the order of the answers in the data, where the correct one has
        // a fixed place.
        bool correct = _answerIndex == TriviaData.CorrectAnswerIndex;
        _questionScreen.HideAfterAnswer();
        if (correct)
            _challengeTriviaHeader.SetupProgressBar(_roundNumber + 1, instant: false);

        // Also reads the last-round flag that Setup gave the screen, and has to precede Show,
        // which plays the result.
        _answerScreen.Setup(_triviaData, Images, correct, _answerIndex, OnCloseButton, answered: false);
        _answerScreen.Show();
    }

    public void ShowLoadingScreen(bool show) => _loadingScreenHolder.SetActive(show);

    protected override void OnContextInitialized(IContext context)
    {
        _challengeTriviaManager = context.Resolve<ChallengeTriviaManager>();
        _challengeTriviaHeader.Init(context);
        _questionScreen.Init(context);
        _answerScreen.Init(context);
    }

    protected override void OnHide()
    {
        base.OnHide();
        _challengeTriviaManager?.Questions.ReleaseTriviaImagesLoader(_triviaData.Uid);
        // The view may already be destroyed here, but the images are released either way.
        if (this.IsAlive())
            ForceHideScreens();
    }

    protected override void OnCloseButton()
    {
        // Holds back both the close button and a tap to continue, as both end up here.
        if (_answerScreen.Blocked)
            return;

        base.OnCloseButton();
        _questionScreen.Hide();
        _answerScreen.Hide();
    }

    private void ForceHideScreens()
    {
        _questionScreen.ForceHide();
        _answerScreen.ForceHide();
    }

    private void QuestionAnswerButtonHandler(int answerIndex)
    {
        // Stored before the event, because the listener calls ShowAnswerScreen from inside it and
        // that reads the index.
        _answerIndex = answerIndex;
        Answered?.Invoke(answerIndex);
    }
}
