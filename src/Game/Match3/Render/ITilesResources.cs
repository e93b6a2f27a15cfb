using System.Numerics;

namespace Tilewind.Match3.Render;

public interface ITilesResources
{
    /// <summary>The size of a cell in the board's local units.</summary>
    Vector2 CellSize { get; }

    /// <summary>How much larger a tile's pictures are drawn than they are.</summary>
    Vector3 TileLayerSpriteRescale { get; }
}
