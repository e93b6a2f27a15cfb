using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects;

/// <summary>Lets its object fall and turn for a time. Lengths are in local units, angles in degrees.</summary>
public sealed class FallRotateAnimator : QzvComponent
{
    private float _timeLeft;
    private Vector2 _speed;
    private float _acceleration;
    private float _rotationSpeed;
    private Action? _onDone;

    public void SetLifetime(float seconds) => _timeLeft = seconds;

    /// <param name="speed">The speed at the start.</param>
    /// <param name="acceleration">Below 0 it falls faster and faster.</param>
    public void SetTranslation(Vector2 speed, float acceleration)
    {
        _speed = speed;
        _acceleration = acceleration;
    }

    public void SetRotation(float startAngle, float rotationSpeed)
    {
        Transform.LocalAngle = startAngle;
        _rotationSpeed = rotationSpeed;
    }

    public void OnDone(Action onDone) => _onDone = onDone;

    public void Run() => Enabled = true;

    public void Stop()
    {
        Enabled = false;
        _onDone = null;
    }

    public void ForceComplete()
    {
        Transform.LocalRotation = Quaternion.Identity;
        Action? done = _onDone;
        Stop();
        done?.Invoke();
    }

    protected override void OnFrame()
    {
        _timeLeft -= FrameTime.Delta;
        if (_timeLeft <= 0)
        {
            ForceComplete();
            return;
        }

        Transform.LocalPosition += new Vector3(_speed * FrameTime.Delta, 0);
        _speed.Y += _acceleration * FrameTime.Delta;
        Transform.LocalAngle += _rotationSpeed * FrameTime.Delta;
    }
}
