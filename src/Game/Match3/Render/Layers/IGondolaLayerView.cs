using System.Numerics;

namespace Tilewind.Match3.Render.Layers;

public interface IGondolaLayerView
{
    /// <summary>Moves the tile's view along the path, in the board's local space. The callback runs at the end, also when the move is cut off.</summary>
    void UpdateGondolaMovement(Transform tileView, List<Vector3> path, GondolaRide ride, Action onDone);
}
