using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects;

/// <summary>Keeps its object turned like another one.</summary>
public sealed class TransformRotationFollower : QzvComponent
{
    /// <summary>Follows the world rotation instead of the local one.</summary>
    [Authored]
    internal bool _absolute;

    [Authored]
    internal Transform? _targetToFollow;

    public void FollowThis(Transform? targetToFollow)
    {
        _targetToFollow = targetToFollow;
        UpdateRotation();
    }

    protected override void OnFrame() => UpdateRotation();

    private void UpdateRotation()
    {
        if (!_targetToFollow.IsAlive())
            return;

        if (_absolute)
            Transform.Rotation = _targetToFollow.Rotation;
        else
            Transform.LocalRotation = _targetToFollow.LocalRotation;
    }
}
