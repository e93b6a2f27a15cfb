using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Core.Pools;
using Tilewind.Match3.Render.BoardObjects;

namespace Tilewind.Match3.Render.Effects.Flights;

/// <summary>The beam of a line breaker as it shoots along its row or column.</summary>
public sealed class LineBreakerEffect : ActivePoolItem, IMoverEffect
{
    [Authored]
    internal VolumeBase _volume = null!;

    public void Init(Vector2 direction, int color) => Transform.LocalAngle = FlightAngles.Of(direction);

    public bool OverlapPoint(in Vector2 point) => _volume.OverlapPoint(point);
}
