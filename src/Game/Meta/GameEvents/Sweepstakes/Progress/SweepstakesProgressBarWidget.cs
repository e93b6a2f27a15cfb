/*
 * Draws the player's tickets as a bar with one evenly spaced marker per milestone. Refresh stores
 * the data and lays everything out for the last seen score; OnShow then animates the fill to the
 * current score, ticking markers through CheckMarkers. A press on a marker toggles a bubble with
 * its goal. Clear drops the data and the marker listeners, so Refresh has to come again before the
 * next showing.
 */
using System.Globalization;
using System.Numerics;
using Engine.Motion;
using Tilewind.Core;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Ui.Localization;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Progress;

/// <summary>
/// The player's tickets against the milestones of a sweepstakes, with the time left and a line about the next prize.
/// </summary>
public sealed class SweepstakesProgressBarWidget : QzvComponent
{
    /// <summary>
    /// Joined to the data's stem: "EVENT_PRIZE" becomes "EVENT_PRIZE_MILESTONE_TEXT".
    /// </summary>
    private const string MilestoneTextId = "_MILESTONE_TEXT";
    private const string SweepstakesCompletedMilestoneTextId = "SWEEPSTAKES_COMPLETED_MILESTONE_TEXT";

    [Authored]
    internal UiImage _scoreImage = null!;

    [Authored]
    internal UiText _scoreText = null!;

    [Authored]
    internal ProgressBar _progressBar = null!;

    [Authored]
    internal UiRect _milestonesContainer = null!;

    [Authored]
    internal SweepstakesMilestoneWidget _milestoneWidget = null!;

    [Authored]
    internal ClockCountdownText _clockCountdownText = null!;

    [Authored]
    internal LocalizedTextPro _description = null!;

    [Authored]
    internal float _fillDuration = 1;

    /// <summary>The text of a marker's bubble before the milestone is reached. Its argument is the goal.</summary>
    [Authored]
    internal string _milestoneDialogTextId = "";

    [Authored]
    internal string _milestonePassedDialogTextId = "";

    private readonly List<SweepstakesMilestoneWidget> _milestoneWidgets = [];
    /// <summary>
    /// Null before the first Refresh and after Clear; OnShow then does nothing.
    /// </summary>
    private SweepstakesProgressbarWidgetData? _viewModel;
    private IOverlayDialogManager? _overlayDialogManager;

    /// <summary>Lays the bar out for the score that the player saw last.</summary>
    public void Refresh(SweepstakesProgressbarWidgetData data, ILocalizationManager localization, IOverlayDialogManager dialogs)
    {
        (_viewModel, _overlayDialogManager) = (data, dialogs);
        _scoreImage.Show(data.ScoreImage);
        _scoreText.Text = data.CurrentScore.ToCompactNumberString();
        _clockCountdownText.Init(localization, data.TimeLeftGetter);
        // Has to precede the loop, since PositionOf divides by the number of markers.
        Util.SetListItemInstancesExactCount(_milestoneWidgets, data.Milestones.Count, _milestoneWidget, _milestonesContainer);
        foreach ((int index, SweepstakesMilestoneWidget marker) in _milestoneWidgets.Index())
        {
            marker.SceneObject.SetActive(true);
            // Markers are reused, so the handler is removed before it is added. Two copies of it
            // would toggle a bubble open and shut in one press.
            marker.OnMilestoneClicked -= ToggleBubble;
            marker.OnMilestoneClicked += ToggleBubble;
            marker.Init(data.Milestones[index].Sprite, index, data.Milestones[index].Goal.ToCompactNumberString());
            marker.RectTransform.AnchoredPosition = new Vector2(PositionOf(index) * _milestonesContainer.SizeDelta.X, 0);
        }

        // Starting at the last seen score leaves the newly won tickets for OnShow to animate. This
        // also has to follow the loop, because Init unticks each marker and CheckMarkers ticks the
        // reached ones again.
        float fill = data.GetMilestoneRelatedProgress(data.LastSeenScore);
        _progressBar.SetProgress(fill);
        CheckMarkers(fill);
        // An empty stem means that no milestone is left, so the text needs no goal.
        if (data.CurrentMilestoneTextId.Length == 0)
            _description.SetTextId(SweepstakesCompletedMilestoneTextId);
        else
            _description.SetTextId(data.CurrentMilestoneTextId + MilestoneTextId, [data.CurrentGoal]);
    }

    /// <summary>Fills the bar up to the current score.</summary>
    public void OnShow()
    {
        if (_viewModel is not { } data)
            return;

        float fill = data.GetMilestoneRelatedProgress(data.CurrentScore);
        // The lambda holds the data itself, so it still works if Clear empties the field in the
        // meantime. It raises the last seen score, so another Refresh with the same data starts
        // from the new fill.
        _progressBar.AnimateProgressTo(
            fill, _fillDuration, Ease.Linear, _ => data.LastSeenScore = data.CurrentScore, CheckMarkers);
    }

    public void Clear()
    {
        _viewModel = null;
        _progressBar.Clean();
        _overlayDialogManager?.HideAllOverlayDialogs();
        _clockCountdownText.Uninit();
        _milestoneWidgets.ForEach(static marker => marker.Clear());
    }

    /// <summary>
    /// Four markers stand at 0.25, 0.5, 0.75 and 1, so the last is at the bar's end. This matches
    /// the equal shares of GetMilestoneRelatedProgress, where a score equal to a goal fills exactly
    /// up to its marker.
    /// </summary>
    private float PositionOf(int index) => (index + 1f) / _milestoneWidgets.Count;

    private void CheckMarkers(float fill)
    {
        // Lets a fill that falls a hair short still count: the second of three markers stands at
        // about 0.66667, and a fill of 0.66663 ticks it.
        const float roundingError = 0.0001f;
        for (int index = 0; index < _milestoneWidgets.Count; index++)
            _milestoneWidgets[index].SetCheckmark(fill + roundingError >= PositionOf(index));
    }

    /// <summary>
    /// The text follows the tick, and so the bar's fill, not the score: during the animation a
    /// marker not yet passed still shows the goal's text. The view model is present here because
    /// Clear removes the listeners when it drops the data.
    /// </summary>
    private void ToggleBubble(int index)
    {
        SweepstakesMilestoneWidget marker = _milestoneWidgets[index];
        _overlayDialogManager!.ToggleOverlayDialog(new OverlayDialogConfig
        {
            TargetTransform = marker.Transform,
            TextToDisplay = marker.IsChecked ? _milestonePassedDialogTextId : _milestoneDialogTextId,
            TextArgs = [_viewModel!.Milestones[index].Goal.ToString("N0", CultureInfo.InvariantCulture)],
            LiveButtons = [.. _milestoneWidgets.Where(other => other != marker).Select(static other => other._button)],
        });
    }
}
