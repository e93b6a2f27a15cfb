using System.Numerics;

namespace Tilewind.Match3.Render;

public interface ITilesResources
{
    /// <summary>The size of a cell in the board's local units.</summary>
    Vector2 CellSize { get; }

    /// <summary>The scale at which a tile's sprites are drawn.</summary>
    Vector3 TileLayerSpriteRescale { get; }
}
