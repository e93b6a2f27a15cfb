/*
 * Tells whether a swap sets off a booster and which combination it makes, by reading the two tiles
 * only. CheckForSpecialMove first sorts their specialities into stronger and weaker, so that
 * AreCombined needs each pair in one order only. If the pair makes no combination,
 * GoesOffWithAnyTile decides whether one of them goes off alone, and the type stays simple.
 */
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Simulation.Gravity;

/// <summary>Recognises swaps that involve boosters.</summary>
internal static class SpecialMoves
{
    /// <summary>Whether swapping two tiles, one of which may be missing, sets off a booster.</summary>
    /// <param name="type">Which combination it is; simple when only one tile goes off.</param>
    public static bool CheckForSpecialMove(Tile? tile, Tile? otherTile, out PossibleMoveType type)
    {
        type = PossibleMoveType.Simple;
        if (tile is null)
            return otherTile is not null && otherTile.CanBeDoubleTapped();

        if (otherTile is null)
            return tile.State != TileState.ColorBomb && tile.CanBeDoubleTapped();

        if (tile.IsAnyOf(TileState.NotSwappable) || otherTile.IsAnyOf(TileState.NotSwappable))
            return false;

        // AreCombined lists a bomb with a line breaker only under Bomb, so the bomb has to come
        // out as the stronger one.
        bool isFirstStronger = TileSpecialityHelper.TileSpecialityComparison(tile.Speciality, otherTile.Speciality);
        TileSpeciality stronger = isFirstStronger ? tile.Speciality : otherTile.Speciality;
        TileSpeciality weaker = isFirstStronger ? otherTile.Speciality : tile.Speciality;
        // If even the stronger one is None, both tiles are plain.
        if (stronger == TileSpeciality.None)
            return false;

        if (!AreCombined(stronger, weaker))
            return GoesOffWithAnyTile(tile) || GoesOffWithAnyTile(otherTile);

        type = stronger switch
        {
            TileSpeciality.Bomb => PossibleMoveType.Bomb,
            TileSpeciality.ColorBomb => PossibleMoveType.ColorBomb,
            TileSpeciality.Propeller => PossibleMoveType.Propeller,
            _ => PossibleMoveType.LineBreaker,
        };
        return true;
    }

    /// <summary>
    /// Color bombs and propellers also combine with a plain tile, whose speciality is None; bombs
    /// and line breakers need another booster.
    /// </summary>
    private static bool AreCombined(TileSpeciality stronger, TileSpeciality weaker) => stronger switch
    {
        TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker => weaker.IsLineBreaker(),
        TileSpeciality.Bomb => weaker == TileSpeciality.Bomb || weaker.IsLineBreaker(),
        TileSpeciality.ColorBomb or TileSpeciality.Propeller => weaker == TileSpeciality.None || weaker.IsBoost(),
        _ => false,
    };

    private static bool GoesOffWithAnyTile(Tile tile) =>
        tile.IsAnyOf(TileState.TriggerByDTap) && !tile.Is(TileState.ColorBomb);
}
