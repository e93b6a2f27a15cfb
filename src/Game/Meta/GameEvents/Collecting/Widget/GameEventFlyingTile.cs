using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Meta.GameEvents.Collecting.Widget;

/// <summary>The picture of a tile that flies to a place, for the presentations of events.</summary>
public sealed class GameEventFlyingTile : QzvComponent
{
    [Authored]
    internal Animator _animator = null!;

    [Authored]
    internal UiImage _image = null!;

    [Authored]
    internal Ease _flyScoreEasing = Ease.OutQuad;

    private Vector3 _targetPosition;

    /// <param name="isMaster">Of several tiles, only the master plays its animator.</param>
    public void Init(Sprite? sprite, Vector3 targetPosition, bool isMaster)
    {
        _image.Sprite = sprite;
        _targetPosition = targetPosition;
        _animator.Enabled = isMaster;
    }

    public void StartFlying(float seconds, Action? onComplete) =>
        _image.Transform.MoveTo(_targetPosition, seconds).WithEase(_flyScoreEasing).WhenDone(onComplete);
}
