using Tilewind.Backend.Records.Trivia;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Trivia.Questions;

public interface IDailyTriviaViewPresenter : IViewPresenter
{
    /// <summary>Raised with the index of the chosen answer.</summary>
    event Action<int>? Answered;

    void Setup(TriviaData trivia);
}
