using System.Numerics;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render;

/// <summary>The motion of one tile's view over the board.</summary>
public interface ITileMotionController
{
    /// <summary>The cell that the view is on.</summary>
    Coords Coords { get; }

    /// <summary>Puts the view to rest at a place, in cells.</summary>
    void SetPosAndFreeze(Vector2 position);

    /// <summary>Makes the view fall along a path, with callbacks for leaving its cell and for coming to rest.</summary>
    void MakeFreeFallToTarget(
        List<Coords> path,
        Coords targetCoords,
        int tileId,
        Action? onSettled,
        Action<Coords>? onCellRelease);

    /// <summary>Lets a swap control the view's position.</summary>
    void HandleSwapStart();

    /// <summary>Interpolates the view's position between two points, easing out.</summary>
    void QuadLerpPos(Vector2 from, Vector2 to, float factor);

    void Clean();
}
