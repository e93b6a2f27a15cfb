/*
 * Draws one daily task from the view model given to Setup and reports button presses through the
 * callbacks given to Init. A claim or a swap folds the row flat, changes its look at that moment
 * and unfolds it again. Setup with waitForAnimation therefore only stores the new model, and
 * SwitchState shows it at the half turn. Init comes first, then Setup, then Appear for the
 * entrance.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;
using Tilewind.Ui.Widgets.Progress;

namespace Tilewind.Meta.DailyTasks.Views;

/// <summary>A task's row: in progress, ready to claim or claimed. A claim or a swap turns it over to its next look.</summary>
public sealed class DailyTaskItem : QzvComponent
{
    private const float HalfTurnSeconds = 0.15f;

    [Authored]
    internal AsyncLoadableImage _asyncIcon = null!;

    [Authored]
    internal UiText _description = null!;

    [Authored]
    internal UIRewardComponent _rewardInfo = null!;

    [Authored]
    internal SceneObject _normalHolder = null!;

    [Authored]
    internal SceneObject _claimHolder = null!;

    [Authored]
    internal SceneObject _claimedHolder = null!;

    [Authored]
    internal UiButton _claimButton = null!;

    [Authored]
    internal UiButton _swapButton = null!;

    [Authored]
    internal UiButton _goButton = null!;

    [Authored]
    internal UIProgressBarComponent _progress = null!;

    private DailyTaskViewModel? _viewModel;
    /// <summary>
    /// True from a claim or swap press until SwitchState at the half turn. Presses in between are
    /// ignored, so one press cannot be followed by a second for the same look.
    /// </summary>
    private bool _isTurning;

    public string? Uid => _viewModel?.Uid;

    /// <summary>Binds the buttons. Each callback gets the task's uid.</summary>
    public void Init(IContext context, Action<string> onClaimed, Action<string> onSwapped, Action<string> onFlowRequested)
    {
        _rewardInfo.Init(context);
        _claimButton.ReplaceOnClick(() => TurnOver(onClaimed));
        _swapButton.ReplaceOnClick(() => TurnOver(onSwapped));
        _goButton.ReplaceOnClick(() =>
        {
            if (!_isTurning)
                onFlowRequested(Uid!);
        });
    }

    public void Setup(DailyTaskViewModel viewModel, bool waitForAnimation)
    {
        _viewModel = viewModel;
        if (!waitForAnimation)
            SwitchState();
    }

    public void Appear(float delaySeconds)
    {
        this.StopTweens();
        // Flattened at once, so that the row stays unseen until its delay is over.
        Fold(0);
        Tweens.Delay(delaySeconds, Unfold, this);
    }

    /// <summary>Shows the view model that was set last.</summary>
    public void SwitchState()
    {
        _isTurning = false;
        if (_viewModel is not { } task)
            return;

        // One holder is active at a time: 3 of 5 shows the normal one, 5 of 5 the claim one until
        // the task is claimed. Progress of 7 of 5 also counts as completed, and the bar then shows
        // 5 of 5.
        bool isCompleted = task.Progress >= task.MaxProgress;
        _asyncIcon.Show(task.IconName);
        _description.Text = task.Description;
        _rewardInfo.SetupReward(task.Reward);
        _normalHolder.SetActive(!isCompleted);
        _claimHolder.SetActive(isCompleted && !task.IsClaimed);
        _claimedHolder.SetActive(isCompleted && task.IsClaimed);
        _progress.SetupProgressBar(Math.Min(task.Progress, task.MaxProgress), task.MaxProgress);
    }

    private void TurnOver(Action<string> change)
    {
        if (_isTurning)
            return;

        _isTurning = true;
        this.StopTweens();
        Tweens.Value(1, 0, HalfTurnSeconds, Fold, this);
        // Waits as long as the fold takes, then switches the look before unfolding, so the change
        // happens while the row is flat.
        Tweens.Delay(HalfTurnSeconds, SwitchState + (Action)Unfold, this);
        // Runs while the row is still folding, in time for the callback to store a new model. If
        // it stores none, the row unfolds with its old look.
        change(Uid!);
    }

    private void Unfold() => Tweens.Value(0, 1, HalfTurnSeconds, Fold, this);

    private void Fold(float height) => Transform.LocalScale = new Vector3(1, height, 1);
}
