using System.Numerics;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render;

/// <summary>Converts between cell coordinates and positions on the screen.</summary>
public interface ICoordsConverter
{
    /// <summary>Returns a cell's position relative to the middle of the board.</summary>
    Vector2 ToDisplacedLocalPosition(Coords coords);

    /// <summary>Returns a cell's position relative to the lower left corner of the board.</summary>
    Vector2 ToLocalPosition(Coords coords);

    Vector2 ToLocalPosition(Vector2 point);

    Vector2 ToDisplacedWorldPosition(Vector2 point);

    Vector2 ToWorldPosition(Vector2 point);
}
