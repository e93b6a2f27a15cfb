using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;

namespace Tilewind.Levels.Goals;

/// <summary>
/// Shows a goal in a modal: the remaining count, or a check mark. A goal that has not begun to count shows its picture alone.
/// </summary>
public sealed class GoalItemWithStatusComponent : UICurrencyBaseComponent
{
    private const string RemainingTextId = "GOALS_REMAIN_TEXT";

    [Authored]
    internal UiImage? _statusImage;

    /// <summary>The sprites for a completed goal and an open one. Unless there are exactly two, no status is shown.</summary>
    [Authored]
    internal List<Sprite> _applicableStatusSprites = [];

    [Authored]
    internal SceneObject? _checkmark;

    [Authored]
    internal SceneObject? _incomplete;

    /// <summary>Shows the plain number of what the level asks for.</summary>
    [Authored]
    internal bool _isUnlocalized;

    /// <param name="sprite">The goal's picture.</param>
    /// <param name="leftCount">What is still to collect.</param>
    /// <param name="totalCount">What the level asks for.</param>
    /// <param name="isZeroGoal">Whether more may come, so that nothing left doesn't mean done.</param>
    public void Setup(Sprite? sprite, int leftCount, int totalCount, bool isZeroGoal)
    {
        Setup(sprite, totalCount);
        if (_statusImage.IsAlive() && _applicableStatusSprites.Count == 2)
            _statusImage.Sprite = _applicableStatusSprites[leftCount == 0 ? 0 : 1];

        bool isDone = leftCount == 0 && !isZeroGoal;
        _number.SceneObject.SetActive(!isDone && (leftCount, totalCount) is not (0, 0));
        if (!isDone && !_isUnlocalized)
            _number.Text = LocalizationManager.GetLocalizedTextWithArgs(RemainingTextId, leftCount, totalCount) ?? "";

        _checkmark.OrNull()?.SetActive(isDone);
        _incomplete.OrNull()?.SetActive(!isDone);
    }
}
