using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets;

/// <summary>A bar that shows a share from 0 to 1, by the fill of a picture or by a part that stretches.</summary>
public class ProgressBar : QzvComponent
{
    [Authored]
    internal UiImage? _fillImage;

    /// <summary>Stretched along the bar.</summary>
    [Authored]
    internal UiRect? _thumbHolderTransform;

    /// <summary>The rectangle whose width is that of a full bar.</summary>
    [Authored]
    internal UiRect _selfTransform = null!;

    [Authored]
    internal ProgressBarAlignment _progressBarAlignment;

    /// <summary>Rides on the end of the fill.</summary>
    [Authored]
    internal UiRect? _progressBarHighlightAnchor;

    private Tween? _tween;
    private Action<float>? _onUpdate;

    public void SetProgress(float value)
    {
        _onUpdate?.Invoke(value);
        if (_fillImage.OrNull() is { } image)
            image.FillAmount = value;

        if (_progressBarHighlightAnchor.OrNull() is { } highlight)
        {
            highlight.AnchorMin = highlight.AnchorMax = new Vector2(value, 0.5f);
            highlight.AnchoredPosition = Vector2.Zero;
        }

        if (_thumbHolderTransform.OrNull() is not { } thumb)
            return;

        Vector2 whole = _selfTransform.Rect.Size;
        thumb.SetSize(_progressBarAlignment == ProgressBarAlignment.Vertical
            ? new Vector2(thumb.Rect.Width, whole.Y * value)
            : new Vector2(whole.X * value, thumb.Rect.Height));
    }

    public float GetProgress()
    {
        if (_fillImage.OrNull() is { } image)
            return image.FillAmount;

        if (_thumbHolderTransform.OrNull() is not { } thumb)
            return 0;

        return _progressBarAlignment switch
        {
            ProgressBarAlignment.Horizontal => Share(thumb.SizeDelta.X, _selfTransform.SizeDelta.X),
            ProgressBarAlignment.Vertical => Share(thumb.SizeDelta.Y, _selfTransform.SizeDelta.Y),
            _ => 0,
        };
    }

    /// <summary>
    /// Animates the fill, finishing a running animation first. An inactive bar keeps its fill and only calls back.
    /// </summary>
    public void AnimateProgressTo(
        float value, float duration, Ease ease, Action<float>? onComplete = null, Action<float>? onUpdate = null)
    {
        _onUpdate = onUpdate;
        _tween?.Finish();
        _tween = null;
        if (!SceneObject.ActiveInHierarchy)
        {
            onComplete?.Invoke(value);
            return;
        }

        _tween = Tweens.Value(GetProgress(), value, duration, SetProgress, this).WithEase(ease).WhenDone(() =>
        {
            _tween = null;
            onComplete?.Invoke(GetProgress());
        });
    }

    /// <summary>Stops a running change where it is.</summary>
    public void Clean()
    {
        _tween?.Stop();
        _tween = null;
    }

    public void Unsubscribe() => _onUpdate = null;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
    }

    private static float Share(float part, float whole) => whole == 0 ? 0 : part / whole;
}
