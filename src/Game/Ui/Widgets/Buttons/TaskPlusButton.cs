using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Buttons;

/// <summary>The plus button of a task, which shrinks away when it is no longer needed.</summary>
public sealed class TaskPlusButton : QzvComponent
{
    [Authored]
    internal UiButton? _button;

    [Authored]
    internal SceneObject? _sepiaView;

    [Authored]
    internal float _showDurationSeconds = 0.3f;

    [Authored]
    internal Curve _showCurve = Curve.Smooth;

    [Authored]
    internal float _hideDurationSeconds = 0.2f;

    [Authored]
    internal Curve _hideCurve = Curve.Smooth;

    private Tween? _buttonTween;

    /// <summary>Scales the button to zero; its object stays active.</summary>
    public void Hide()
    {
        _buttonTween?.Stop();
        _buttonTween = Transform.ScaleTo(0, _hideDurationSeconds).WithEase(_hideCurve);
    }
}
