namespace Tilewind.Match3.Model.Boards;

/// <summary>A thing that stands on the board: a cell or a tile.</summary>
public interface IGridActor
{
    Coords GetCoords(Grid grid);
}
