using Tilewind.Backend.Records.Trivia;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Trivia.Questions;

public sealed class DailyTriviaQuestionCard : TriviaCard
{
    [Authored]
    internal LocalizedTextPro _questionText = null!;

    public void Setup(TriviaData trivia, TriviaImagesLoader images)
    {
        _questionText.SetTextId(trivia.Question ?? "");
        SetupImage(images, images.QuestionImage, nameof(images.QuestionImage));
    }
}
