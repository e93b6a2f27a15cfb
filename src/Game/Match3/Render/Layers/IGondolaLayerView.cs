using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Layers;

public interface IGondolaLayerView
{
    /// <summary>Rows the tile's view along the path; the callback hears the end, however it comes.</summary>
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
