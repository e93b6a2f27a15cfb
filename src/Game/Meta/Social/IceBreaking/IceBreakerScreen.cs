/*
 * Lets the player pick a suggested answer or write one, and passes its text to the caller. Open
 * fills the sheet and clears the selection; a tap on a row or focus in the field then calls
 * Select, which keeps the index and marks the choice. The send button and the field's submit both
 * lead to TryToAnswer, which checks the choice, logs it and runs the callback given to Open. The
 * sheet doesn't close itself: the callback does that if it accepts the answer.
 */
using System.Numerics;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.IceBreaking;

/// <summary>The answer sheet of the day's question: three suggestions, and a field for an answer of one's own.</summary>
public sealed class IceBreakerScreen : TeamSheet
{
    /// <summary>
    /// Matches neither a row nor the field, so Select(NoAnswer) unmarks all of them, and sending
    /// then finds an empty answer.
    /// </summary>
    private const int NoAnswer = -1;
    /// <summary>
    /// Both the number of suggestion rows, with indexes 0 to 2, and the index of the input field
    /// that follows them.
    /// </summary>
    private const int CustomAnswerIndex = 3;
    private const int LongestAnswer = 200;

    [Authored]
    private LocalizedTextPro _questionText = null!;

    [Authored]
    private AnswerView[] _answerViews = null!;

    [Authored]
    private UiInputField _answerInputField = null!;

    [Authored]
    private UIRewardComponent _reward = null!;

    [Authored]
    private UiButton _answerButton = null!;

    private IceBreakerQuestion _question = null!;
    private Action<string> _answerCallback = null!;
    private int _selectedIndex;

    /// <param name="answerCallback">Receives the answer's text, and hides the sheet if it takes it.</param>
    public void Open(IceBreakerQuestion question, Action<string> answerCallback)
    {
        Show();
        (_question, _answerCallback) = (question, answerCallback);
        // IceBreakerFlow reads this to stop highlighting a question that has been opened, even if
        // it isn't answered.
        question.IsShown = true;
        LookModals.TitleOf(_panel).SetTextId(question.Title);
        _questionText.SetTextId(question.Question);
        _answerInputField.Text = "";
        // Only the first entry of the reward is shown; a question without a reward passes null.
        _reward.SetupReward(question.Reward?.Take(1));
        foreach ((int index, AnswerView view) in _answerViews.Index())
        {
            // Rows without an answer are hidden: with two answers, the third row disappears.
            // Answers beyond the third aren't shown.
            view.SceneObject.SetActive(index < question.Answers.Count);
            if (index < question.Answers.Count)
                view.Setup(index, question.Answers[index], Select);
        }

        Select(NoAnswer);
    }

    internal static IceBreakerScreen Build(UiBuilder ui, SceneObject root) =>
        ui.Sheet<IceBreakerScreen>(root, "ICE_BREAKER_TITLE", new(940, 1280), (screen, panel) =>
        {
            var size = new Vector2(790, 116);
            TextStyle question = TeamLook.Title with { Size = 50 };
            screen._questionText = ui.Paragraph(panel, "Question", "", question, new(780, 190), new(0, 440)).Localized();
            screen._answerViews = [.. Enumerable.Range(0, CustomAnswerIndex).Select(Suggestion)];
            screen._answerInputField = ui.Field(panel, "OwnAnswer", "ICE_BREAKER_OWN_ANSWER", size, PlaceOf(CustomAnswerIndex));
            screen._answerInputField.CharacterLimit = LongestAnswer;
            screen._reward = ui.Rewards(panel, "Reward", new(400, 130), new(0, -310), iconSize: 96);
            screen._answerButton = ui.MainButton(panel, "Send", "ICE_BREAKER_SEND", at: new(0, -488));

            AnswerView Suggestion(int index) => AnswerView.Build(ui, panel, $"Answer{index + 1}", size, PlaceOf(index));

            // Places the rows 138 apart: 256, 118 and -20 for the suggestions, and -158 for the
            // input field.
            static Vector2 PlaceOf(int index) => new(0, 256 - (index * 138));
        });

    /// <summary>
    /// Adds the field's listeners once per screen. In Open they would pile up, and one submit would
    /// answer several times.
    /// </summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        _answerButton.ReplaceOnClick(TryToAnswer);
        _answerInputField.Submitted.Add(_ => TryToAnswer());
        _answerInputField.Focused.Add(_ => Select(CustomAnswerIndex));
    }

    private void Select(int index)
    {
        _selectedIndex = index;
        for (int i = 0; i < _answerViews.Length; i++)
            _answerViews[i].Select(i == index);
        ((UiImage)_answerInputField.Face!).Sprite = AnswerView.FaceOf(index == CustomAnswerIndex);
    }

    private void TryToAnswer()
    {
        // Ignores further taps while the sheet is closing, so that an answer isn't sent twice.
        if (IsClosing)
            return;

        bool isOwn = _selectedIndex == CustomAnswerIndex;
        // A suggestion is a text id here, while an own answer is the typed text without outer
        // spaces. With nothing selected, ElementAtOrDefault(-1) gives null and the answer is
        // empty, just as for a field with only spaces.
        string answer = isOwn ? _answerInputField.Text.Trim() : _question.Answers.ElementAtOrDefault(_selectedIndex) ?? "";
        if (answer.Length == 0)
        {
            Context!.Resolve<IOverlayDialogManager>().ShowFloatingText(_answerButton.Transform, "ICE_BREAKER_ANSWER_MISTAKE");
            return;
        }

        // Logs a suggestion by its text id, which is the same in every language. It is logged
        // before the callback, so also when the callback then turns the answer down.
        Analytics.LogEvent(new DauInteractionsEvent(DauInteractions.Promotions.IceBreaker, _question.Uid, answer, 0));
        // The chat message carries plain text, so a suggestion is translated into the sender's
        // language first.
        _answerCallback(isOwn ? answer : Context!.Resolve<ILocalizationManager>().getLocalizedText(answer));
    }
}
