/*
 * A pooled vehicle effect that takes its skin from a tile colour and its angle from the driving
 * direction, and answers through its volume whether it covers a point.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Core.Components;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.BoardObjects;

namespace Tilewind.Match3.Render.Effects.Flights;

/// <summary>A tuk-tuk that drives over the board.</summary>
public sealed class TukTukEffect : ActivePoolItem, IMoverEffect
{
    [Authored]
    internal VolumeBase _volume = null!;

    [Authored]
    internal SkeletonView? _tukTukSkeletalGraphic;

    public void Init(Vector2 direction, int color)
    {
        // The number is cast straight to TileKinds, so it must be a value of that enum.
        _tukTukSkeletalGraphic?.SetSkin(((TileKinds)color).GetSkinColor());
        Transform.LocalAngle = FlightAngles.Of(direction);
    }

    public bool OverlapPoint(in Vector2 point) => _volume.OverlapPoint(point);
}
