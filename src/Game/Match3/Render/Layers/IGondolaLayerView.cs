using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Layers;

public interface IGondolaLayerView
{
    /// <summary>Moves the tile's view along the path. The callback runs at the end, also when the move is cut off.</summary>
    void UpdateGondolaMovement(
        Transform tileView,
        List<Vector3> path,
        List<int> orientations,
        bool isGoalCollected,
        Tile tile,
        bool isFast,
        Coords goalCoords,
        Action onDone);
}
