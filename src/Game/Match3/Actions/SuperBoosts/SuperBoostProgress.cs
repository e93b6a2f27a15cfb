using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Actions.SuperBoosts;

/// <summary>One of the pieces that charge the super boost, as it was when it was fired.</summary>
public sealed class SuperBoostProgress
{
    public SuperBoostProgress(Cell? cell)
    {
        if (cell?.Tile is not { } tile)
            return;

        TileId = tile.Id;
        TileSpeciality = tile.Speciality;
        Coords = cell.Coords;
    }

    public int TileId { get; } = -1;

    public TileSpeciality TileSpeciality { get; }

    public Coords Coords { get; } = Coords.OutOfGrid;
}
