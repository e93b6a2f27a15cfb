/*
 * Estimates whether a booster created by a match would be of use for the goals.
 * CanAffectGoalCoords takes the spawn place and picks an area for line breakers and bombs, or
 * compares tile kinds for a colour bomb. Both ways end at the first goal cell that can be damaged,
 * and an empty goal set gives false except for a propeller.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Assist.Placing;

// Predicts whether a booster would reach a goal.
public sealed partial class AssistSystem
{
    private const int BombReach = 3;

    /// <summary>Whether a booster made from a match could hit anything that matters for the goals.</summary>
    public static bool CanAffectGoalCoords(Match match, TileSpeciality speciality, Grid grid, CoordsSet goalCoords)
    {
        Coords place = match.GetSpawnCoord(grid);
        // Line breakers cover their own line and one on each side. A bomb at (4, 4) covers (1, 1)
        // to (7, 7). A propeller counts without a look at the goals, and a speciality not listed
        // here throws.
        return speciality switch
        {
            TileSpeciality.RowBreaker => CanAffectArea(
                grid,
                new(0, place.Y - 1),
                new(grid.Width - 1, place.Y + 1),
                DamageSource.LineBreakerArrowHor,
                match.Kind,
                goalCoords),
            TileSpeciality.ColumnBreaker => CanAffectArea(
                grid,
                new(place.X - 1, 0),
                new(place.X + 1, grid.Height - 1),
                DamageSource.LineBreakerArrowVer,
                match.Kind,
                goalCoords),
            TileSpeciality.Bomb => CanAffectArea(
                grid,
                new(place.X - BombReach, place.Y - BombReach),
                new(place.X + BombReach, place.Y + BombReach),
                DamageSource.Bomb,
                match.Kind,
                goalCoords),
            TileSpeciality.ColorBomb => CanColorBombAffect(grid, place, goalCoords),
            TileSpeciality.Propeller => true,
            _ => throw new NotSupportedException($"{speciality} isn't supported!"),
        };
    }

    private static bool CanAffectArea(
        Grid grid,
        Coords from,
        Coords to,
        DamageSource damageSource,
        TileKinds kind,
        CoordsSet goalCoords)
    {
        // Goes through the goals instead of the area, so the corners may lie off the board: a row
        // breaker at Y = 0 asks for rows -1 to 1. Both corners belong to the area, and TryGetCell
        // rejects goals without a cell.
        foreach (Coords coords in goalCoords)
        {
            if (coords.X >= from.X && coords.X <= to.X && coords.Y >= from.Y && coords.Y <= to.Y
                && grid.TryGetCell(coords, out Cell? cell)
                && CanDamageCell(cell, damageSource, kind))
                return true;
        }

        return false;
    }

    /// <summary>Whether a colour bomb at this place could reach a goal when it is swapped with a tile beside it.</summary>
    private static bool CanColorBombAffect(Grid grid, Coords place, CoordsSet goalCoords)
    {
        // Collects the kinds of the matchable tiles around the place, itself included, as a bit
        // mask. If there are none, the mask stays 0 and no goal can pass the test below.
        int kinds = 0;
        foreach (Coords coords in place.GetCoordsAround(distance: 1, includeCenter: true))
        {
            if (grid.GetCell(coords)?.Tile is { } tile && tile.IsMatchable())
                kinds |= tile.Kind.ToBit();
        }

        foreach (Coords coords in goalCoords)
        {
            // A goal cell counts only if it holds a tile of a collected kind that this damage can
            // hurt. Damage is tested with that tile's own kind, not with the kind of the match.
            if (grid.TryGetCell(coords, out Cell? cell)
                && cell.Tile is { } tile
                && (kinds & tile.Kind.ToBit()) != 0
                && CanDamageCell(cell, DamageSource.RemoveColorTiles, tile.Kind))
                return true;
        }

        return false;
    }
}
