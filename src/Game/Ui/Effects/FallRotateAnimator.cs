using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects;

/// <summary>Lets its object fall and turn for a time. Lengths are in local units, angles in degrees.</summary>
public sealed class FallRotateAnimator : QzvComponent
{
    private const float Endless = -1;

    private float _lifeTime = Endless;
    private Vector2 _startSpeed;
    private Vector2 _speed;
    private float _acceleration;
    private float _rotationSpeed;
    private Action? _onDone;

    /// <summary>Takes on the start speed that <see cref="SetTranslation"/> was last given.</summary>
    public FallRotateAnimator Setup()
    {
        _speed = _startSpeed;
        return this;
    }

    /// <summary>With a negative lifetime the fall never ends by itself.</summary>
    public FallRotateAnimator SetLifetime(float seconds)
    {
        _lifeTime = seconds;
        return this;
    }

    /// <param name="startSpeed">Takes effect at the next <see cref="Setup"/>.</param>
    /// <param name="acceleration">The vertical acceleration; negative values pull down.</param>
    public FallRotateAnimator SetTranslation(Vector2 startSpeed, float acceleration)
    {
        _startSpeed = startSpeed;
        _acceleration = acceleration;
        return this;
    }

    public FallRotateAnimator SetRotation(float startAngle, float rotationSpeed)
    {
        Transform.LocalAngle = startAngle;
        _rotationSpeed = rotationSpeed;
        return this;
    }

    public FallRotateAnimator OnDone(Action onDone)
    {
        _onDone = onDone;
        return this;
    }

    public void Run() => Enabled = true;

    /// <summary>Pauses the fall; <see cref="Run"/> continues it.</summary>
    public void Stop() => Enabled = false;

    /// <summary>Ends the fall at once and sets the object upright.</summary>
    public void ForceComplete()
    {
        Action? done = _onDone;
        Transform.LocalRotation = Quaternion.Identity;
        Stop();
        _startSpeed = _speed = Vector2.Zero;
        _acceleration = _rotationSpeed = 0;
        _lifeTime = Endless;
        _onDone = null;
        done?.Invoke();
    }

    protected override void OnFrame()
    {
        Transform.LocalPosition += new Vector3(_speed * FrameTime.Delta, 0);
        _speed.Y += _acceleration * FrameTime.Delta;
        Transform.LocalAngle += _rotationSpeed * FrameTime.Delta;
        if (_lifeTime < 0)
            return;

        _lifeTime -= FrameTime.Delta;
        if (_lifeTime < 0)
            ForceComplete();
    }
}
