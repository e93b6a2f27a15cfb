using System.Numerics;
using Engine.Clips;
using Engine.Motion;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>A button that scales in and out, and is inactive while it is hidden.</summary>
public sealed class PopButton : Component
{
    private const double Seconds = 0.25;

    /// <summary>Plays "Pressed" for an impact.</summary>
    [Authored]
    internal Animator? _animator;

    private bool _isShown;

    /// <summary>A child of this object, so that a press does not disturb the scaling.</summary>
    [Authored]
    public UiButton Button { get; internal set; } = null!;

    public void Show()
    {
        if (_isShown)
            return;

        _isShown = true;
        SceneObject.SetActive(true);
        ScaleTo(1).WithEase(Ease.OutBack);
    }

    /// <param name="onHidden">Not called if the button was hidden already, or is shown again before it has gone.</param>
    public void Hide(Action? onHidden = null)
    {
        if (!_isShown)
            return;

        _isShown = false;
        ScaleTo(0).WithEase(Ease.InBack).WhenDone(() =>
        {
            SceneObject.SetActive(false);
            onHidden?.Invoke();
        });
    }

    public void HideNow()
    {
        _isShown = false;
        this.StopTweens();
        Transform.LocalScale = Vector3.Zero;
        SceneObject.SetActive(false);
    }

    public void Impact() => _animator?.SetTrigger("Pressed");

    private Tween ScaleTo(float scale)
    {
        this.StopTweens();
        return Transform.ScaleTo(scale, Seconds).OwnedBy(this);
    }
}
