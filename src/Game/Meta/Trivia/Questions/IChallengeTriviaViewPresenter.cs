using Tilewind.Backend.Records.Trivia;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Trivia.Lists;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Trivia.Questions;

public interface IChallengeTriviaViewPresenter : IViewPresenter
{
    /// <summary>Raised with the index of the chosen answer.</summary>
    event Action<int>? Answered;

    void Setup(TriviaData trivia, ActiveChallengeData challenge, PBChallengeTriviaCache cache);

    /// <summary>Reveals the answer that was chosen last.</summary>
    void ShowAnswerScreen();

    void ShowLoadingScreen(bool show);
}
