using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Buttons;

/// <summary>Reports a long press and its release, and passes ordinary taps through to what lies behind.</summary>
public sealed class PressedDetector : QzvComponent, IPressed, IClicked, IPointerLeft
{
    /// <summary>Only the elements of this canvas get the taps; null for all.</summary>
    [Authored]
    internal UiCanvas? _sceneCanvas;

    [Authored]
    internal float _longPressDuration = 0.5f;

    private Action? _onLongPress;
    private Action? _onRelease;
    private Tween? _detection;
    private bool _isLongPress;

    public void Init(Action? onLongPress, Action? onRelease) => (_onLongPress, _onRelease) = (onLongPress, onRelease);

    public void OnPressed(PointerEvent e)
    {
        _detection?.Stop();
        _detection = Tweens.Delay(_longPressDuration, BeginLongPress, this);
    }

    public void OnPointerLeft(PointerEvent e) => ReleaseLongPress();

    public void OnClicked(PointerEvent e)
    {
        if (ReleaseLongPress())
            return;

        foreach (UiGraphic hit in UiPointer.HitsAt(e.Position))
        {
            if (hit.SceneObject != SceneObject && (_sceneCanvas is null || hit.Transform.IsWithin(_sceneCanvas.Transform)))
                UiPointer.Click(hit.SceneObject, e);
        }
    }

    /// <summary>Ends the press and returns whether it had become a long one.</summary>
    public bool ReleaseLongPress()
    {
        _detection?.Stop();
        if (!_isLongPress)
            return false;

        _isLongPress = false;
        _onRelease?.Invoke();
        return true;
    }

    protected override void OnDestroyed() => Init(null, null);

    private void BeginLongPress()
    {
        _isLongPress = true;
        _onLongPress?.Invoke();
    }
}
