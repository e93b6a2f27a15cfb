using Engine.Clips;
using Tilewind.Core.Components;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Progress;

/// <summary>The marker of one milestone on the progress bar.</summary>
public sealed class SweepstakesMilestoneWidget : QzvComponent
{
    internal const string UpgradeId = "Upgrade";

    [Authored]
    internal UiImage _milestoneImage = null!;

    [Authored]
    internal UiButton _button = null!;

    [Authored]
    internal SceneObject _checkmark = null!;

    [Authored]
    internal UiText _amountText = null!;

    [Authored]
    internal Animator _animator = null!;

    /// <summary>Raised with the marker's index.</summary>
    public event Action<int>? OnMilestoneClicked;

    public bool IsChecked { get; private set; }

    public UiRect RectTransform => (UiRect)Transform;

    public void Init(Sprite? image, int index, string amount)
    {
        _milestoneImage.Show(image);
        _amountText.Text = amount;
        _button.ReplaceOnClick(() => OnMilestoneClicked?.Invoke(index));
        SetCheckmark(false);
    }

    public void SetCheckmark(bool isChecked)
    {
        IsChecked = isChecked;
        if (_checkmark.ActiveSelf == isChecked)
            return;

        _checkmark.SetActive(isChecked);
        if (isChecked)
            _animator.SetTrigger(UpgradeId);
    }

    /// <summary>Drops the listeners. The marker keeps its look, as its modal is still fading out.</summary>
    public void Clear() => OnMilestoneClicked = null;
}
