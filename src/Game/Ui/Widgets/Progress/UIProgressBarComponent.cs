using System.Globalization;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Progress;

/// <summary>Shows progress as a text such as "3/10" and as a bar, which can fill up from 0 whenever it appears.</summary>
public sealed class UIProgressBarComponent : QzvComponent
{
    private const string Slash = "/";
    private const string ExtendedSlash = " / ";

    [Authored]
    internal UiText? _progressNumberText;

    /// <summary>An image in the filled mode.</summary>
    [Authored]
    internal UiImage? _progressImage;

    /// <summary>A bar that stretches its fill, for fills with round ends.</summary>
    [Authored]
    internal ProgressBar? _progressBar;

    [Authored]
    internal bool _showInitialFillingAnimation;

    [Authored]
    internal float _delayBeforeInitialFillingAnimation = 1;

    [Authored]
    internal float _initialFillingAnimationDuration = 1;

    /// <summary>The smallest fill that is shown for a progress other than 0.</summary>
    [Authored]
    internal float _minimumVisualProgress = 0.03f;

    [Authored]
    internal bool _extendedSlashSpace;

    private int _currentProgress;
    private int _maxProgress;
    private Tween? _initialFillingAnimationTweener;

    /// <summary>A maximum of 0 shows an empty bar.</summary>
    public void SetupProgressBar(int currentProgress, int maxProgress)
    {
        _currentProgress = currentProgress;
        _maxProgress = maxProgress;
        RefreshView(currentProgress);
        if (_showInitialFillingAnimation && SceneObject.ActiveInHierarchy)
            StartFilling();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_showInitialFillingAnimation && _currentProgress > 0)
            StartFilling();
    }

    private void StartFilling()
    {
        _initialFillingAnimationTweener?.Stop();
        RefreshView(0);
        _initialFillingAnimationTweener = Tweens
            .Value(0, 1, _initialFillingAnimationDuration, share => RefreshView((int)MathF.Round(_currentProgress * share)), this)
            .After(_delayBeforeInitialFillingAnimation);
    }

    private void RefreshView(int current)
    {
        if (_progressNumberText.OrNull() is { Enabled: true, SceneObject.ActiveSelf: true } label)
        {
            string slash = _extendedSlashSpace ? ExtendedSlash : Slash;
            label.Text = string.Create(CultureInfo.InvariantCulture, $"{current}{slash}{_maxProgress}");
        }

        float fill = current == 0 || _maxProgress <= 0 ? 0 : Math.Clamp((float)current / _maxProgress, _minimumVisualProgress, 1);
        _progressImage.OrNull()?.FillAmount = fill;
        _progressBar.OrNull()?.SetProgress(fill);
    }
}
