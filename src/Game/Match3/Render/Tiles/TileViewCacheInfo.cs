using System.Numerics;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>Where a view was and how large its special piece, for effects that go on without it.</summary>
public readonly record struct TileViewCacheInfo(Vector3 SpecialRendererGlobalScale, Vector3 LocalPosition, Vector3 GlobalPosition)
{
    public TileViewCacheInfo(TileView view)
        : this(view.GetSpecialRendererGlobalScale(), view.LocalPosition, view.GlobalPosition)
    {
    }
}
