using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects;

/// <summary>Keeps its object beside another one that moves.</summary>
public sealed class TransformFollower : QzvComponent
{
    /// <summary>Follows in the world instead of within the parent.</summary>
    [Authored]
    internal bool _absolute;

    [Authored]
    internal Transform? _targetToFollow;

    private Vector3 _offset;

    /// <summary>Starts to follow a target.</summary>
    /// <param name="targetToFollow">The target, or null to stop following.</param>
    /// <param name="updatePosition">Moves there at once instead of with the next frame.</param>
    public void FollowThis(Transform? targetToFollow, bool updatePosition)
    {
        _targetToFollow = targetToFollow;
        if (updatePosition)
            UpdatePosition();
    }

    public void SetOffset(Vector3 offset) => _offset = offset;

    protected override void OnFrame() => UpdatePosition();

    private void UpdatePosition()
    {
        if (!_targetToFollow.IsAlive())
            return;

        if (_absolute)
            Transform.Position = _targetToFollow.Position + _offset;
        else
            Transform.LocalPosition = _targetToFollow.LocalPosition + _offset;
    }
}
