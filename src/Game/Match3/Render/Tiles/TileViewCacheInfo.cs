using System.Numerics;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>The last position and special-piece scale of a view, for effects that outlive it.</summary>
public readonly record struct TileViewCacheInfo(Vector3 SpecialRendererGlobalScale, Vector3 LocalPosition, Vector3 GlobalPosition)
{
    public TileViewCacheInfo(TileView view)
        : this(view.GetSpecialRendererGlobalScale(), view.LocalPosition, view.GlobalPosition)
    {
    }
}
