namespace Tilewind.Match3.Model.Boards;

/// <summary>A cell or a tile of the board.</summary>
public interface IGridActor
{
    Coords GetCoords(Grid grid);
}
