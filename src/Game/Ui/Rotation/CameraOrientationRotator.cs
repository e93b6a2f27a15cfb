using Engine.Motion;

namespace Tilewind.Ui.Rotation;

/// <summary>Turns a camera the opposite way from the interface, and widens or narrows its view to match.</summary>
public sealed class CameraOrientationRotator : OrientationRotator
{
    [Authored]
    internal ViewCamera _camera = null!;

    protected override void RotateAction(bool instant)
    {
        if (!IsAcceptable(TargetDeviceRotation))
            return;

        float seconds = instant ? 0 : Duration;
        float fieldOfView = _camera.FieldOfView / GetScaleFactorBasedOnScreen(CurrentDeviceRotation, TargetDeviceRotation);
        _camera.Transform.TurnBy(-DegreesBetween(CurrentDeviceRotation, TargetDeviceRotation), seconds).WithEase(RotationEase);
        Tweens.Value(_camera.FieldOfView, fieldOfView, seconds, value => _camera.FieldOfView = value, _camera)
            .WithEase(ScaleEase);
    }
}
