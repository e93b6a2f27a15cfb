using Tilewind.Backend.Records.Trivia;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>Adds to the reveal how the challenge goes on.</summary>
public sealed class ChallengeTriviaAnswerScreen : BaseTriviaAnswerScreen
{
    [Authored]
    internal SceneObject _lastRoundWinHolder = null!;

    [Authored]
    internal SceneObject _nonLastRoundWinHolder = null!;

    [Authored]
    internal SceneObject _lostHolder = null!;

    private bool _lastRound;

    /// <param name="lastRound">True for the last question that the player gets in this challenge.</param>
    public void Setup(bool lastRound) => _lastRound = lastRound;

    protected override void OnSetup(TriviaData trivia, bool correct, int answerIndex, bool answered)
    {
        _lastRoundWinHolder.SetActive(correct && _lastRound);
        _nonLastRoundWinHolder.SetActive(correct && !_lastRound);
        _lostHolder.SetActive(!correct);
    }
}
