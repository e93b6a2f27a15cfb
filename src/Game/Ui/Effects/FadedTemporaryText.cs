/*
 * Keeps its object inactive until Show turns it on and starts a tween that raises the alpha of the
 * text from 0 to 1 after a delay.
 */
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Effects;

/// <summary>A text that is hidden until it is asked for, and then fades in after a while.</summary>
public sealed class FadedTemporaryText : QzvComponent
{
    [Authored]
    internal float _showDelay = 3;

    [Authored]
    internal Curve _fadeInCurve = Curve.Straight;

    [Authored]
    internal float _fadeInDuration = 0.8f;

    [Authored]
    internal bool _hideWhenDisabled = true;

    private Tween? _fade;
    private bool _isShown;

    [field: Authored]
    public UiText TargetText { get; set; } = null!;

    public void Show()
    {
        // The flag is set first, because activating the object may run OnCreated, which hides it
        // again while the flag is false.
        _isShown = true;
        SceneObject.SetActive(true);
        // The text turns transparent at once, so that it can't be seen during the delay.
        SetAlpha(0);
        _fade?.Stop();
        _fade = Tweens.Value(0, 1, _fadeInDuration, SetAlpha, this).WithEase(_fadeInCurve).After(_showDelay);
    }

    public void SetAlpha(float alpha) => TargetText.SetAlpha(alpha);

    protected override void OnCreated()
    {
        if (!_isShown)
            Hide();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_hideWhenDisabled)
            Hide();
    }

    private void Hide()
    {
        _isShown = false;
        _fade?.Stop();
        SceneObject.SetActive(false);
        SetAlpha(0);
    }
}
