using System.Numerics;
using Engine.Devices;
using Tilewind.Core.Components;
using Tilewind.Ui.Rotation;

namespace Tilewind.Meta.Trivia.Globe;

/// <summary>Turns gestures into the globe's input: taps, drags as angles, and pinches or the wheel as zoom.</summary>
public sealed class GlobeInputController : QzvComponent
{
    /// <summary>Degrees for a drag across the whole screen.</summary>
    [Authored]
    internal float _yawSpeed = 110;

    [Authored]
    internal float _pitchSpeed = 180;

    /// <summary>Units of distance for each pixel of a pinch.</summary>
    [Authored]
    internal float _zoomSpeed = 0.3f;

    private IOrientationTracker? _orientationTracker;
    private bool _isZooming;
    private int _numActiveTouches;
    private bool _interactable;

    public event Action? TouchingBegan;

    public event Action? TouchingEnded;

    public event Action? ZoomBegan;

    public event Action? ZoomEnded;

    /// <summary>A positive delta brings the camera closer.</summary>
    public event Action<float>? Zoomed;

    /// <summary>Raised with the yaw and the pitch of a drag step, in degrees.</summary>
    public event Action<float, float>? Rotated;

    /// <summary>Raised for touches while the globe takes no input.</summary>
    public event Action? NonInteractableInput;

    /// <summary>Raised with the screen point of a tap that hit no button.</summary>
    public event Action<Vector2>? LocationSelectedAt;

    public void Init(IOrientationTracker orientationTracker) => _orientationTracker = orientationTracker;

    public void Reset() => (_numActiveTouches, _isZooming) = (0, false);

    public void SetInteractable(bool interactable) => _interactable = interactable;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Unsubscribe();
        Gestures.Tapped.Add(OnSimpleTap);
        Gestures.Pinched.Add(OnPinch);
        Gestures.PinchEnded.Add(OnPinchEnd);
        Gestures.Swiped.Add(OnSwipe);
        Gestures.TouchStarted.Add(OnTouchStart);
        Gestures.TouchEnded.Add(OnTouchUp);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Unsubscribe();
    }

    /// <summary>The modal's backdrop lies under every touch, so only controls count as the interface.</summary>
    private static bool IsOverControl(Vector2 screenPoint) =>
        UiPointer.HitsAt(screenPoint) is [var top, ..] && top.SceneObject.GetInParents<UiControl>() is not null;

    private void Unsubscribe()
    {
        Gestures.Tapped.Remove(OnSimpleTap);
        Gestures.Pinched.Remove(OnPinch);
        Gestures.PinchEnded.Remove(OnPinchEnd);
        Gestures.Swiped.Remove(OnSwipe);
        Gestures.TouchStarted.Remove(OnTouchStart);
        Gestures.TouchEnded.Remove(OnTouchUp);
    }

    private void OnSimpleTap(GestureEvent gesture)
    {
        if (!_interactable)
            NonInteractableInput?.Invoke();
        else if (!IsOverControl(gesture.Position))
            LocationSelectedAt?.Invoke(gesture.Position);
    }

    private void OnPinch(GestureEvent gesture)
    {
        if (!_interactable)
            return;

        if (!_isZooming)
        {
            _isZooming = true;
            ZoomBegan?.Invoke();
        }

        Zoomed?.Invoke(_zoomSpeed * gesture.PinchDelta);
    }

    private void OnPinchEnd(GestureEvent gesture)
    {
        if (!_interactable || !_isZooming)
            return;

        ZoomEnded?.Invoke();
        _isZooming = false;
    }

    private void OnSwipe(GestureEvent gesture)
    {
        if (!_interactable || gesture.TouchCount > 1)
            return;

        Vector2 delta = gesture.Delta;
        delta = _orientationTracker?.GetCurrentDeviceOrientation() switch
        {
            DeviceOrientation.PortraitUpsideDown => -delta,
            DeviceOrientation.LandscapeLeft => new Vector2(-delta.Y, delta.X),
            DeviceOrientation.LandscapeRight => new Vector2(delta.Y, -delta.X),
            _ => delta,
        };
        Rotated?.Invoke(delta.X * _yawSpeed / GameScreen.Width, delta.Y * _pitchSpeed / GameScreen.Height);
    }

    private void OnTouchStart(GestureEvent gesture)
    {
        if (!_interactable)
            NonInteractableInput?.Invoke();
        else if (_numActiveTouches++ == 0)
            TouchingBegan?.Invoke();
    }

    private void OnTouchUp(GestureEvent gesture)
    {
        _numActiveTouches = Math.Max(0, _numActiveTouches - 1);
        if (_numActiveTouches == 0)
            TouchingEnded?.Invoke();
    }
}
