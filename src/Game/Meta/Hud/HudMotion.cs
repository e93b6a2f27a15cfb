using System.Numerics;
using Engine.Motion;

namespace Tilewind.Meta.Hud;

/// <summary>Slides, scales and fades a part of the HUD between its hidden pose and its place. It starts hidden.</summary>
/// <remarks>It sits on the moving object, whose anchored position is zero when shown.</remarks>
public sealed class HudMotion : Component
{
    private const double ShowSeconds = 0.35;
    private const double HideSeconds = 0.2;

    /// <summary>Null for a part that only moves.</summary>
    [Authored]
    internal UiGroup? _group;

    [Authored]
    internal float _hiddenScale = 1;

    /// <summary>0 when hidden, 1 when shown.</summary>
    private float _share;

    [Authored]
    public Vector2 HiddenOffset { get; set; }

    /// <param name="onShown">Not called if another motion replaces this one.</param>
    public void Show(Action? onShown = null) => MoveTo(1, ShowSeconds, Ease.OutCubic, onShown);

    /// <param name="onHidden">Not called if another motion replaces this one.</param>
    public void Hide(Action? onHidden = null) => MoveTo(0, HideSeconds, Ease.InQuad, onHidden);

    /// <summary>Jumps to one end, dropping the callback of a running motion.</summary>
    public void Snap(bool isShown)
    {
        this.StopTweens();
        Pose(isShown ? 1 : 0);
    }

    internal void Pose(float share)
    {
        _share = share;
        ((UiRect)Transform).AnchoredPosition = HiddenOffset * (1 - share);
        Transform.LocalScale = new Vector3(float.Lerp(_hiddenScale, 1, share));
        _group?.Alpha = share;
    }

    private void MoveTo(float share, double seconds, Ease ease, Action? done)
    {
        this.StopTweens();
        Tweens.Value(_share, share, seconds, Pose, this).WithEase(ease).Unscaled().WhenDone(done);
    }
}
