using System.Numerics;

namespace Tilewind.Core.Components;

/// <summary>An area that moves with its object.</summary>
public abstract class VolumeBase : QzvComponent
{
    public enum Direction
    {
        Horizontal = 0,
        Vertical = 1,
    }

    /// <summary>Whether a point of the world lies inside.</summary>
    public abstract bool OverlapPoint(in Vector2 point);
}
