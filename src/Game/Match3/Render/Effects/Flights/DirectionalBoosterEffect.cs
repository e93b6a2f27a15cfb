using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Core.Pools;
using Tilewind.Match3.Render.BoardObjects;

namespace Tilewind.Match3.Render.Effects.Flights;

/// <summary>A booster that sweeps over the board. It is drawn for the one direction that its kind flies in.</summary>
public sealed class DirectionalBoosterEffect : ActivePoolItem, IMoverEffect
{
    [Authored]
    internal VolumeBase _volume = null!;

    public void Init(Vector2 direction, int color)
    {
    }

    public bool OverlapPoint(in Vector2 point) => _volume.OverlapPoint(point);
}
