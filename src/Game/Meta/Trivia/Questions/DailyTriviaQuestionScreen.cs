/*
 * Puts a question card and up to four answer buttons on screen and reports which answer was
 * tapped. Init must come before Setup, which replaces the card and deals the shuffled answers out
 * to the slots; the show and hide overrides then animate that card. A slot is only a place on
 * screen: the callback gets the answer's index in the question's own data.
 */
using Tilewind.App.Contexts;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>Shows a question with its answers in random order, for the daily trivia and for challenges.</summary>
public sealed class DailyTriviaQuestionScreen : DailyTriviaBaseScreen
{
    public const int AnswersCount = 4;

    private const string TrueTextId = "DAILY_TRIVIA_TRUE";

    [Authored]
    internal UiButton[] _answerButtons = [];

    [Authored]
    internal LocalizedTextPro[] _answerTexts = [];

    [Authored]
    internal Transform _cardRoot = null!;

    [Authored]
    internal DailyTriviaQuestionCard _cardWithImage = null!;

    [Authored]
    internal DailyTriviaQuestionCard _cardWithoutImage = null!;

    private ILocalizationManager _localizationManager = null!;
    private DailyTriviaManager _dailyTriviaManager = null!;
    private DailyTriviaQuestionCard? _card;

    public override void Init(IContext context)
    {
        _localizationManager = context.Resolve<ILocalizationManager>();
        _dailyTriviaManager = context.Resolve<DailyTriviaManager>();
    }

    /// <param name="onAnswer">Gets the answer's index in the question's row, where 0 is the correct one.</param>
    public void Setup(TriviaData trivia, TriviaImagesLoader images, Action<int> onAnswer)
    {
        // Destroys the card of an earlier question, which would otherwise stay under the root
        // beside the new one.
        OnHidden();
        _card = TriviaCard.Create(_cardWithImage, _cardWithoutImage, images, _cardRoot);
        _card.Setup(trivia, images);

        string[] answers = trivia.GetAnswers();
        int[] shuffledIndexes = Shuffle(answers);
        for (int slot = 0; slot < AnswersCount; slot++)
        {
            // A question with two answers switches slots 2 and 3 off.
            _answerButtons[slot].SceneObject.SetActive(slot < answers.Length);
            if (slot >= answers.Length)
                continue;

            // Declared inside the loop so that each button's callback keeps its own index.
            int index = shuffledIndexes[slot];
            _answerTexts[slot].SetTextId(answers[index]);
            if (_dailyTriviaManager.IsDebugEnabled && index == TriviaData.CorrectAnswerIndex)
                _answerTexts[slot].SetRawText(_localizationManager.getLocalizedText(answers[index]) + " (Correct)");

            _answerButtons[slot].ReplaceOnClick(() => onAnswer(index));
        }
    }

    public void HideAfterAnswer() => base.Hide();

    /// <summary>Hides a question that the player has left unanswered.</summary>
    public override void Hide()
    {
        if (TryFadeOut())
            _card?.HideWithoutAnswer();
    }

    protected override void OnShow() => _card?.Show();

    protected override void OnHiding() => _card?.Hide();

    protected override void OnHidden()
    {
        _card.OrNull()?.SceneObject.Destroy();
        _card = null;
    }

    /// <summary>Returns the answers' indexes by slot. A true-or-false question always has "true" second.</summary>
    private int[] Shuffle(string[] answers)
    {
        string trueText = _localizationManager.getLocalizedText(TrueTextId);
        // Compares the translated texts and not the ids, so an answer with another id that reads
        // the same still counts as "true".
        int trueIndex = Array.FindIndex(answers, answer => _localizationManager.getLocalizedText(answer) == trueText);
        // With "true" at index 0 this gives [1, 0]: slot 0 shows answer 1 and slot 1 shows answer
        // 0. With "true" at index 1 it gives [0, 1].
        if (answers.Length == 2 && trueIndex >= 0)
            return [1 - trueIndex, trueIndex];

        int[] indexes = [.. Enumerable.Range(0, answers.Length)];
        ListExtensions.Shuffle(indexes);
        return indexes;
    }
}
