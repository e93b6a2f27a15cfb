using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Tutorials.Base;

/// <summary>Keeps a hand, an arrow or a bubble at an element, however the element moves.</summary>
public sealed class TutorialPointer : QzvComponent
{
    private Transform? _target;
    private Vector2 _offset;

    /// <param name="target">Null stops following.</param>
    /// <param name="offset">In the units of the pointer's parent.</param>
    public void FollowTransform(Transform? target, Vector2 offset = default)
    {
        (_target, _offset) = (target, offset);
        Place();
    }

    protected override void OnLateFrame() => Place();

    private void Place()
    {
        if (_target.OrNull() is not { } target)
            return;

        Transform.Position = target.Position;
        ((UiRect)Transform).AnchoredPosition += _offset;
    }
}
