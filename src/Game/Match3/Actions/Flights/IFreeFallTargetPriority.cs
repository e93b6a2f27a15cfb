using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Actions.Flights;

/// <summary>An action that brings a tile to a cell: tiles enter a cell in the order of these actions.</summary>
public interface IFreeFallTargetPriority
{
    int TileId { get; }

    Coords Coords { get; }
}
