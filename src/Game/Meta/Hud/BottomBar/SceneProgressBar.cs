using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Hud.BottomBar;

/// <summary>Shows the stars spent on a scene out of what all of its tasks cost.</summary>
public sealed class SceneProgressBar : QzvComponent
{
    [Authored]
    internal ProgressBar _progressBar = null!;

    [Authored]
    internal UiText _progressText = null!;

    /// <summary>Rides on the end of the fill while it moves.</summary>
    [Authored]
    internal SceneObject _progressBarHighlight = null!;

    [Authored]
    internal Animator _progressBarAnimator = null!;

    [Authored]
    internal float _progressBarAnimationLength = 0.5f;

    [Authored]
    internal float _progressBarAnimationDelay = 0.7f;

    [Authored]
    internal Ease _fillingEase = Ease.OutQuad;

    private int _currentBalance;
    private float _progressBarValue;
    private Tween? _progressBarTween;

    public void Show(int done, int total)
    {
        _currentBalance = done;
        ShowRatio(RatioOf(done, total), total);
    }

    /// <summary>Fills the bar from where it stands. A later call replaces this one, whose callback is then not run.</summary>
    public void FillTo(int done, int total, Action onFilled)
    {
        _progressBarAnimator.SetTrigger(_currentBalance < total ? "Highlight" : "CompletedTrigger");
        _currentBalance = done;
        _progressBarTween?.Stop();
        _progressBarTween = Tweens
            .Value(_progressBarValue, RatioOf(done, total), _progressBarAnimationLength, ratio => ShowRatio(ratio, total), this)
            .WithEase(_fillingEase)
            .After(_progressBarAnimationDelay)
            .WhenStarted(() => _progressBarHighlight.SetActive(true))
            .WhenDone(() =>
            {
                _progressBarHighlight.SetActive(false);
                onFilled();
            });
    }

    private static float RatioOf(int done, int total) => total == 0 ? 0 : done / (float)total;

    private void ShowRatio(float ratio, int total)
    {
        _progressBarValue = ratio;
        _progressBar.SetProgress(ratio);
        _progressText.Text = $"{(int)MathF.Round(total * ratio)}/{total}";
    }
}
