/*
 * Shows a survey row in one of two looks and passes its taps on. Setup supplies the answer and the
 * callback; a tap only invokes that callback, and the survey answers by calling SetSelected on
 * this row or, in a single choice, on all rows.
 */
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Questions;

/// <summary>One answer of a survey. The survey decides what a tap selects.</summary>
public sealed class SurveyAnswerView : QzvComponent
{
    [Authored]
    internal SceneObject[] _notSelectedHolders = [];

    [Authored]
    internal SceneObject[] _selectedHolders = [];

    [Authored]
    internal LocalizedTextPro _answerText = null!;

    [Authored]
    internal UiButton _actionButton = null!;

    private Action<SurveyAnswerView>? _selectedCallback;

    public bool IsSelected { get; private set; }

    public SurveyAnswer SurveyAnswer { get; private set; }

    public void Setup(SurveyAnswer answer, Action<SurveyAnswerView> selectedCallback)
    {
        (SurveyAnswer, _selectedCallback) = (answer, selectedCallback);
        _answerText.SetTextId(answer.Text);
        _actionButton.ReplaceOnClick(ToggleSelection);
    }

    public void ToggleSelection() => _selectedCallback?.Invoke(this);

    public void SetSelected(bool selected)
    {
        IsSelected = selected;
        // Both sets are switched on each call, so the result does not depend on which look was
        // showing before.
        _notSelectedHolders.Enable(!selected);
        _selectedHolders.Enable(selected);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // A tap that still arrives after this finds no callback and does nothing.
        _selectedCallback = null;
    }
}
