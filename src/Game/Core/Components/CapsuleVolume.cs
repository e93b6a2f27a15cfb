/*
 * Tests whether a point lies in a capsule, built from two circles and the rectangle between them.
 * Init precomputes the circles and runs at creation; OverlapPoint brings the point into local
 * space and compares it with both shapes.
 */
using System.Numerics;
using Tilewind.Core.Extensions;

namespace Tilewind.Core.Components;

/// <summary>A rectangle with a half circle beyond each of its ends.</summary>
public sealed class CapsuleVolume : VolumeBase
{
    [Authored]
    internal Vector2 _offset;

    /// <summary>The size of the rectangle.</summary>
    [Authored]
    internal Vector2 _size = Vector2.One;

    [Authored]
    internal Direction _direction;

    /// <summary>
    /// Derived by Init from offset, size and direction, so a change to any of them needs another
    /// Init, although the rectangle test reads offset and size directly.
    /// </summary>
    private float _sqrRadius;
    private Vector2 _point_1;
    private Vector2 _point_2;

    /// <summary>Call it again after changing the size.</summary>
    public void Init()
    {
        bool isHorizontal = _direction == Direction.Horizontal;
        // For a horizontal size of (4,2) the circles sit 2 left and right of the offset with
        // radius 1, so the capsule is 6 long.
        Vector2 axis = isHorizontal ? new Vector2(_size.X / 2, 0) : new Vector2(0, _size.Y / 2);
        float radius = (isHorizontal ? _size.Y : _size.X) / 2;
        _sqrRadius = radius * radius;
        _point_1 = _offset - axis;
        _point_2 = _offset + axis;
    }

    public override bool OverlapPoint(in Vector2 point)
    {
        if (Destroyed)
            return false;

        Vector2 local = Transform.ToLocal(new Vector3(point, 0)).ToXY();
        if (Vector2.DistanceSquared(local, _point_1) < _sqrRadius || Vector2.DistanceSquared(local, _point_2) < _sqrRadius)
            return true;

        Vector2 way = Vector2.Abs(local - _offset);
        return way.X <= _size.X / 2 && way.Y <= _size.Y / 2;
    }

    protected override void OnCreated() => Init();
}
