using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>The cells that a line breaker or a bomb would hit; the bounds are inclusive and may lie off the board.</summary>
public sealed class DamageArea
{
    private const int BombReach = M3Constants.DefaultBombRadius;

    private readonly TileSpeciality _tileSpeciality;

    public DamageArea(TileSpeciality spec, Coords seedCoords, Grid grid)
    {
        _tileSpeciality = spec;
        (FromX, ToX, FromY, ToY) = spec switch
        {
            TileSpeciality.RowBreaker => (0, grid.Width - 1, seedCoords.Y, seedCoords.Y),
            TileSpeciality.ColumnBreaker => (seedCoords.X, seedCoords.X, 0, grid.Height - 1),
            TileSpeciality.Bomb => (
                seedCoords.X - BombReach,
                seedCoords.X + BombReach,
                seedCoords.Y - BombReach,
                seedCoords.Y + BombReach),
            _ => (0, 0, 0, 0),
        };
    }

    public int FromX { get; }

    public int ToX { get; }

    public int FromY { get; }

    public int ToY { get; }

    /// <summary>Enumerates the cells column by column, each from the bottom.</summary>
    public IEnumerable<Coords> GetAllCoords()
    {
        for (int x = FromX; x <= ToX; x++)
        {
            for (int y = FromY; y <= ToY; y++)
                yield return new Coords(x, y);
        }
    }

    /// <summary>Returns the cell to aim at: any cell of a line except its last, or the centre of a bomb's square.</summary>
    public Coords GetTargetCoords() => _tileSpeciality switch
    {
        TileSpeciality.RowBreaker => new Coords(RandomSystem.Next(ToX), FromY),
        TileSpeciality.ColumnBreaker => new Coords(FromX, RandomSystem.Next(ToY)),
        TileSpeciality.Bomb => new Coords(FromX + BombReach, FromY + BombReach),
        _ => Coords.OutOfGrid,
    };
}
