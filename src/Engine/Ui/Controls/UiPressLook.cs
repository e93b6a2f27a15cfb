using Engine.Input;
using Engine.Motion;
using Engine.Scene;
using Engine.Values;

namespace Engine.Ui.Controls;

/// <summary>Shrinks a control while it is pressed, and lets it spring back.</summary>
public sealed class UiPressLook : Component, IPressed, IReleased
{
    /// <summary>Multiplies the colour of the control's face under the finger.</summary>
    private static readonly Tint s_tint = Tint.Parse("E8E8E8");

    [Authored]
    private float _scale = 0.95f;

    private UiGraphic? _tinted;
    private Tint _restColor;
    private float _restScale;
    private bool _isDown;

    /// <summary>The size under the finger, as a share of the size at rest.</summary>
    public float Scale
    {
        get => _scale;
        set => _scale = value;
    }

    public void OnPressed(PointerEvent e)
    {
        if (_isDown || SceneObject.Get<UiControl>() is not { AnswersTouches: true } control)
            return;

        // A second press may come before the spring of the first one is at rest.
        this.StopTweens(finish: true);
        _isDown = true;
        _restScale = Transform.LocalScale.X;
        Transform.ScaleTo(_restScale * _scale, 0.06).OwnedBy(this).Unscaled();
        _tinted = control.Face;
        if (_tinted is not { } face)
            return;

        _restColor = face.Color;
        face.Color = _restColor * s_tint;
    }

    public void OnReleased(PointerEvent e) => Rise(0.22);

    protected override void OnDisabled() => Rise(0);

    private void Rise(double seconds)
    {
        if (!_isDown)
            return;

        _isDown = false;
        this.StopTweens();
        if (_tinted.IsAlive())
            _tinted.Color = _restColor;

        if (seconds > 0)
            Transform.ScaleTo(_restScale, seconds).WithEase(Ease.OutBack).OwnedBy(this).Unscaled();
        else
            Transform.LocalScale = new(_restScale);
    }
}
