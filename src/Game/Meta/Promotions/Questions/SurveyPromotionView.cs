/*
 * Runs a survey from its config to its reward. OnSetup fills the texts, copies a row for each
 * answer and puts the free text last; taps and focus changes then keep the selection current. The
 * button collects the chosen rows and the typed text, and either refuses an empty choice or
 * records, reports, marks, pays and closes. Selection lives in the rows, while the free text
 * counts as chosen when it is not blank.
 */
using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Localization;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Questions;

/// <summary>Asks one question, reports the chosen answers to analytics and pays for them.</summary>
public sealed class SurveyPromotionView : PromotionView
{
    private const string SurveyNoAnswer = "SURVEY_NO_ANSWER";

    [Authored]
    internal SurveyPromotionConfig _config = new();

    [Authored]
    internal LocalizedTextPro _titleText = null!;

    [Authored]
    internal LocalizedTextPro _questionText = null!;

    /// <summary>Shown only where several answers may be chosen.</summary>
    [Authored]
    internal SceneObject[] _multiAnswerHolders = [];

    [Authored]
    internal SurveyAnswerView _answerPrefab = null!;

    [Authored]
    internal Transform _answersRoot = null!;

    /// <summary>The row of the free text.</summary>
    [Authored]
    internal SceneObject _inputAnswerHolder = null!;

    [Authored]
    internal SceneObject[] _inputAnswerSelectedHolders = [];

    [Authored]
    internal UiInputField _answerInputField = null!;

    [Authored]
    internal UiButton _answerButton = null!;

    [Authored]
    internal RewardView _rewardView = null!;

    [Authored]
    internal Transform _floatingTextAnchor = null!;

    private readonly List<SurveyAnswerView> _answerViews = [];
    private IOverlayDialogManager _overlayDialogManager = null!;
    private PromotionRewarder _rewarder = null!;

    /// <summary>
    /// Trimmed, so an entry of spaces alone counts as no answer.
    /// </summary>
    private string InputText => _answerInputField.Text.Trim();

    protected override void OnInitWithContextInternal(IContext context)
    {
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _rewarder = new PromotionRewarder(context);
    }

    protected override void OnSetup()
    {
        _titleText.SetTextId(_config.Title);
        _questionText.SetTextId(_config.Question);
        _rewardView.SetupReward(PayOnce(_config.Reward));
        _multiAnswerHolders.Enable(!_config.SingleAnswer);
        SelectInputAnswer(false);
        AddAnswerRows();
        // When the row is hidden its text stays empty, so CollectAnswers adds nothing for it.
        _inputAnswerHolder.SetActive(_config.AllowInputAnswer);
        // The template put this row into the column before the copies existed, so it has to be
        // moved after them.
        _inputAnswerHolder.Transform.MoveToFront();

        _answerButton.ReplaceOnClick(AnswerButtonHandler);
        _answerInputField.Focused.Add(_ => SelectInputAnswer(true));
        _answerInputField.FocusLost.Add(_ => RefreshInputAnswerSelectionBasedOnContent());
        _answerInputField.Submitted.Add(_ => RefreshInputAnswerSelectionBasedOnContent());
    }

    /// <summary>
    /// The values levels and cards become ["levels","cards"]. A single choice skips this and
    /// reports the bare value.
    /// </summary>
    private static string ToList(IEnumerable<string> values) =>
        $"[{string.Join(',', values.Select(static one => $"\"{one}\""))}]";

    private static string PlaceOf(Transform row) => row.SiblingIndex.ToString(CultureInfo.InvariantCulture);

    private void AddAnswerRows()
    {
        // A copy, so that shuffling leaves the config's own order alone.
        List<SurveyAnswer> answers = [.. _config.Answers];
        if (_config.RandomizeOrder)
            answers.Shuffle();

        foreach (SurveyAnswer answer in answers)
        {
            SurveyAnswerView row = Templates.Copy(_answerPrefab, _answersRoot, active: true);
            row.SceneObject.Name = answer.AnalyticsUid;
            row.Setup(answer, SurveyAnswerToggleHandler);
            // The pattern has both looks active, and this call hides the chosen one.
            row.SetSelected(false);
            _answerViews.Add(row);
        }
    }

    /// <param name="tapped">Null when the free text is chosen.</param>
    private void SurveyAnswerToggleHandler(SurveyAnswerView? tapped)
    {
        // In a single choice null equals no row, so all are deselected, and a tap on the chosen
        // row leaves it chosen. With several answers a tap flips its own row and null changes
        // nothing.
        if (_config.SingleAnswer)
            _answerViews.ForEach(row => row.SetSelected(row == tapped));
        else
            tapped?.SetSelected(!tapped.IsSelected);
    }

    /// <summary>
    /// Passing false also erases the text, so it is used only at setup and when the trimmed text is
    /// empty.
    /// </summary>
    private void SelectInputAnswer(bool select)
    {
        if (select)
            SurveyAnswerToggleHandler(null);
        else
            _answerInputField.Text = "";

        _inputAnswerSelectedHolders.Enable(select);
    }

    private void RefreshInputAnswerSelectionBasedOnContent() => SelectInputAnswer(InputText.Length > 0);

    /// <summary>Returns each chosen answer with its place on the screen. In a single choice a row beats the free text.</summary>
    private List<(string Uid, string Number)> CollectAnswers()
    {
        List<(string Uid, string Number)> chosen =
        [
            .. from row in _answerViews where row.IsSelected select (row.SurveyAnswer.AnalyticsUid, PlaceOf(row.Transform)),
        ];
        // Must come after the rows are collected: in a single choice with typed text it selects
        // the free text, which deselects all rows, and the player's chosen row would be lost.
        RefreshInputAnswerSelectionBasedOnContent();
        // With just_right chosen and a text typed, a single choice returns just_right alone; with
        // several answers allowed, both are returned.
        if (InputText.Length > 0 && (chosen.Count == 0 || !_config.SingleAnswer))
            chosen.Add((InputText, PlaceOf(_inputAnswerHolder.Transform)));

        return chosen;
    }

    private void AnswerButtonHandler()
    {
        LogTapEvent();
        List<(string Uid, string Number)> chosen = CollectAnswers();
        // Nothing has been recorded or paid yet, so the player can choose and press again.
        if (chosen.Count == 0)
        {
            _overlayDialogManager.ShowFloatingText(_floatingTextAnchor, SurveyNoAnswer);
            return;
        }

        // Keeps the uid from being listed twice when the survey is answered again.
        if (!PromotionManager.IsSurveyAnswered(_config.Uid))
            PromotionManager.AnsweredSurveys.Add(_config.Uid);

        (string uids, string numbers) = _config.SingleAnswer
            ? chosen[0]
            : (ToList(chosen.Select(static answer => answer.Uid)), ToList(chosen.Select(static answer => answer.Number)));
        Analytics.LogEvent(new SurveyEvent(_config.Uid, uids, numbers));
        Analytics.LogEvent(new DauInteractionsEvent(DauInteractions.Promotions.Survey, _config.Uid, uids, 0));
        // Marked before the grant, since the mark is saved together with the reward.
        MarkAsInteracted();
        _rewarder.Grant(PayOnce(_config.Reward), CurrencyFlow.Promotions.Survey, _config.Uid);
        CloseButtonHandler();
    }
}
