namespace Tilewind.Match3.Model;

/// <summary>Ways over the board: the track of a gondola, and the bends of what flies.</summary>
public static partial class PathFactory
{
    /// <summary>The cells over water to the nearest flag, from the start on; null when there is no way.</summary>
    public static List<Coords>? GetGondolaPath(Cell startCell, Grid grid)
    {
        Queue<Cell> next = new([startCell]);
        Dictionary<Cell, Cell?> reachedFrom = new() { [startCell] = null };

        while (next.TryDequeue(out Cell? cell))
        {
            if (cell.IsAnyOf(CellState.FlagEnd))
                return ListWayTo(cell, reachedFrom);

            foreach (CardinalDirections direction in CardinalDirectionsHelper.GetAllStraight())
            {
                if (grid.TryGetCell(cell.Coords.GoSingleCardinalDirection(direction), out Cell? neighbour)
                    && neighbour.IsAnyOf(CellState.Water)
                    && reachedFrom.TryAdd(neighbour, cell))
                    next.Enqueue(neighbour);
            }
        }

        return null;
    }

    /// <summary>The angle of one step in degrees, 90 being north.</summary>
    public static int GetGondolaOrientation(Coords currentCoord, Coords nextCoord) =>
        CardinalDirectionsHelper.GetCardinalDirectionFromCoords(currentCoord, nextCoord) switch
        {
            CardinalDirections.E => 0,
            CardinalDirections.N => 90,
            CardinalDirections.S => 270,
            _ => 180,
        };

    public static (int SizeX, int SizeY) GetGondolaSize(int orientation) => orientation is 90 or 270 ? (1, 2) : (2, 1);

    private static List<Coords> ListWayTo(Cell goal, Dictionary<Cell, Cell?> reachedFrom)
    {
        List<Coords> way = [];
        for (Cell? cell = goal; cell is not null; cell = reachedFrom[cell])
            way.Add(cell.Coords);

        way.Reverse();
        return way;
    }
}
