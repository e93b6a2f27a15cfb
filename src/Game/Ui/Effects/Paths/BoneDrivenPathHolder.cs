using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects.Paths;

/// <summary>
/// A path that a clip draws: its moving part goes from (0, 0) to (1, 0) by any detour, and the holder lays that way between two
/// points of the world.
/// </summary>
public sealed class BoneDrivenPathHolder : QzvComponent
{
    [Authored]
    internal Animator _path = null!;

    [Authored]
    internal string _animationName = "Path";

    /// <summary>The moving part.</summary>
    [Authored]
    internal Transform _targetBone = null!;

    private Tween? _flight;

    /// <summary>Raised once when this flight ends.</summary>
    public event Action? Completed;

    public event Action<BoneDrivenPathHolder>? Finished;

    public void SetPositions(Vector3 start, Vector3 end)
    {
        Vector3 way = end - start;
        Transform.Position = start;
        Transform.Angle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        float parentScale = Transform.Parent?.WorldScale.X ?? 1;
        Transform.LocalScale = new Vector3(way.Length() / parentScale);
        _targetBone.LocalPosition = Vector3.Zero;
    }

    public FollowingTransform GetFollowingTransformFromStartPosition() => new(_targetBone, Begin, End);

    private void Begin(float duration)
    {
        SceneObject.SetActive(true);
        _path.Play(_animationName);
        _path.Speed = _path.LengthOf(_animationName) / duration;
        _path.Advance(0);
        _flight = Tweens.Delay(duration, Complete);
    }

    private void Complete()
    {
        Action? completed = Completed;
        Completed = null;
        completed?.Invoke();
    }

    private void End()
    {
        _flight?.Stop();
        SceneObject.SetActive(false);
        Finished?.Invoke(this);
    }
}
