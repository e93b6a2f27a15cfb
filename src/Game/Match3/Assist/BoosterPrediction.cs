/*
 * Works out which goal cells a booster move reaches by applying its damage to the tiles of the
 * given board. Play settles the move's type, the method for the leading booster chooses an area
 * from the partner's speciality, and the Hit methods walk that area down to TryDamageGoalCoord,
 * where a hit is checked and recorded. The collections belong to the caller and are not cleared
 * here, so results of several calls to Play add up. Damage stays on the tiles when Play returns;
 * tilesToRestore is passed along to the step that applies it.
 */
using Tilewind.Match3.Assist.Placing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Match3.Assist;

/// <summary>Finds the goal cells that a move of boosters would hit, without playing it.</summary>
internal readonly struct BoosterPrediction(
    Grid grid,
    MechanicTargetingManager targeting,
    CoordsSet goalCoords,
    CoordsSet affectedGoalCoords,
    Dictionary<Coords, Tile> tilesToRestore)
{
    private const int BombSide = 5;

    /// <summary>
    /// Row and column breakers share one move type, so the direction is lost here and HitLine has
    /// to be given the speciality again. Whatever is not listed, None included, counts as Simple.
    /// </summary>
    public static PossibleMoveType TileSpecialityToMoveType(TileSpeciality speciality) => speciality switch
    {
        TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker => PossibleMoveType.LineBreaker,
        TileSpeciality.Bomb => PossibleMoveType.Bomb,
        TileSpeciality.ColorBomb => PossibleMoveType.ColorBomb,
        TileSpeciality.Propeller => PossibleMoveType.Propeller,
        _ => PossibleMoveType.Simple,
    };

    /// <summary>Returns the speciality that the move's leading booster is combined with.</summary>
    public static TileSpeciality GetSecondSpeciality(PossibleMove move)
    {
        // A swap that lacks a tile on either side has no partner, and None leads the callers to
        // their default case.
        if (move.FirstCell.Tile is not { } first || move.SecondCell.Tile is not { } second)
            return TileSpeciality.None;

        switch (move.Type)
        {
            case PossibleMoveType.Simple:
                return second.Speciality;
            case PossibleMoveType.LineBreaker:
            case PossibleMoveType.Bomb:
            case PossibleMoveType.ColorBomb:
            case PossibleMoveType.Propeller:
                // The leading booster may lie in either cell. For a Bomb move with a bomb first
                // and a row breaker second, the first matches the type, so the second is returned;
                // with the cells exchanged, the first maps to LineBreaker and is itself the
                // partner. Two of a kind return the second.
                return TileSpecialityToMoveType(first.Speciality) == move.Type ? second.Speciality : first.Speciality;
            case PossibleMoveType.DoubleTap:
                return TileSpeciality.None;
            default:
                throw new NotImplementedException($"Move type {move.Type} is not implemented!");
        }
    }

    public void Play(PossibleMove move)
    {
        bool isDoubleTap = move.Type == PossibleMoveType.DoubleTap;
        // A double tap doesn't say which booster it sets off, so the type is read from the tapped
        // tile. An ordinary or missing tile gives Simple, which hits nothing.
        PossibleMoveType type = isDoubleTap ? TileSpecialityToMoveType(SpecialityOf(move.FirstCell)) : move.Type;
        switch (type)
        {
            case PossibleMoveType.LineBreaker:
                PlayLineBreaker(move, isDoubleTap);
                break;
            case PossibleMoveType.Bomb:
                PlayBomb(move, isDoubleTap);
                break;
            case PossibleMoveType.Propeller:
                PlayPropeller(move, isDoubleTap);
                break;
            // A double-tapped colour bomb has no second tile to give it a colour, so it falls
            // through to the default and hits nothing.
            case PossibleMoveType.ColorBomb when !isDoubleTap:
                PlayColorBomb(move);
                break;
            default:
                break;
        }
    }

    private static TileSpeciality SpecialityOf(Cell cell) => cell.Tile?.Speciality ?? TileSpeciality.None;

    private void PlayLineBreaker(PossibleMove move, bool isDoubleTap)
    {
        Coords second = move.SecondCell.Coords;
        if (isDoubleTap)
        {
            HitLine(SpecialityOf(move.FirstCell), move.FirstCell.Coords);
            return;
        }

        switch (GetSecondSpeciality(move))
        {
            case TileSpeciality.RowBreaker:
            case TileSpeciality.ColumnBreaker:
                // Two line breakers clear one row and one column through the second cell, whatever
                // their own directions.
                HitCross(second, reach: 0);
                break;
            case TileSpeciality.Bomb:
                HitCross(second, reach: 1);
                break;
            case TileSpeciality.ColorBomb:
                HitFullGrid();
                break;
            case TileSpeciality.Propeller:
                HitByPropeller(second);
                // The combination first hits around the swapped cell and then carries the line to
                // a chosen target; without a target only the first part counts.
                if (targeting.SelectComboTarget(DamageSource.PropellerCombo, TileSpeciality.Propeller) is { } target)
                    HitLine(SpecialityOf(move.SecondCell), target.Coords);

                break;
            default:
                HitLine(SpecialityOf(move.SecondCell), second);
                break;
        }
    }

    private void PlayBomb(PossibleMove move, bool isDoubleTap)
    {
        Coords second = move.SecondCell.Coords;
        if (isDoubleTap)
        {
            HitByBomb(move.FirstCell.Coords);
            return;
        }

        switch (GetSecondSpeciality(move))
        {
            case TileSpeciality.RowBreaker:
            case TileSpeciality.ColumnBreaker:
                HitCross(second, reach: 1);
                break;
            case TileSpeciality.Bomb:
            case TileSpeciality.ColorBomb:
                // A bomb with another bomb is predicted as reaching the whole board, just as with
                // a colour bomb.
                HitFullGrid();
                break;
            case TileSpeciality.Propeller:
                HitByPropeller(second);
                if (targeting.SelectComboTarget(DamageSource.PropellerCombo, TileSpeciality.Propeller) is { } target)
                    HitByBomb(target.Coords);

                break;
            default:
                HitByBomb(second);
                break;
        }
    }

    private void PlayPropeller(PossibleMove move, bool isDoubleTap)
    {
        const int PropellersOfTwo = 3;
        // The take-off hit on the first cell and its neighbours belongs to all propeller moves, so
        // it comes before the partner is looked at.
        HitByPropeller(move.FirstCell.Coords);

        TileSpeciality secondSpeciality = isDoubleTap ? TileSpeciality.None : GetSecondSpeciality(move);
        switch (secondSpeciality)
        {
            case TileSpeciality.RowBreaker:
            case TileSpeciality.ColumnBreaker:
                if (targeting.SelectComboTarget(DamageSource.PropellerCombo, secondSpeciality) is { } lineTarget)
                    HitLine(SpecialityOf(move.SecondCell), lineTarget.Coords);

                break;
            case TileSpeciality.Bomb:
                if (targeting.SelectComboTarget(DamageSource.PropellerCombo, TileSpeciality.Bomb) is { } bombTarget)
                    HitByBomb(bombTarget.Coords);

                break;
            case TileSpeciality.ColorBomb:
                HitFullGrid();
                break;
            case TileSpeciality.Propeller:
                HitByPropeller(move.SecondCell.Coords);
                // The targets are chosen one after another, so each choice is made after the
                // previous hit has already damaged its tile.
                for (int i = 0; i < PropellersOfTwo; i++)
                    HitPropellerTarget(move.SecondCell.Coords, DamageSource.PropellerCombo);

                break;
            default:
                HitPropellerTarget(move.FirstCell.Coords, DamageSource.Propeller);
                break;
        }
    }

    private void PlayColorBomb(PossibleMove move)
    {
        TryDamageGoalCoord(move.FirstCell, DamageSource.RemoveColorTiles, TileKinds.None);
        // Together with another booster the colour no longer matters, so the search by kind below
        // is skipped.
        if (GetSecondSpeciality(move).IsBoost())
        {
            HitFullGrid();
            return;
        }

        // The bomb may have been swapped from either side; the colour comes from the cell that
        // doesn't hold it.
        bool isBombSecond = SpecialityOf(move.SecondCell) == TileSpeciality.ColorBomb;
        Cell coloredCell = isBombSecond ? move.FirstCell : move.SecondCell;
        if (coloredCell.Tile is not { } coloredTile)
            return;

        TileKinds kind = coloredTile.Kind;
        foreach (Cell cell in grid.Cells)
        {
            if (cell.IsTileKind(kind) && TryDamageGoalCoord(cell, DamageSource.RemoveColorTiles, kind))
                HitNeighbours(cell.Coords, DamageSource.AdjacentFromBoost, kind);
        }
    }

    /// <summary>
    /// The target is always chosen as for a single propeller; damageSource only decides whether and
    /// how the hit counts. When no target is found, the null cell is turned away by
    /// TryDamageGoalCoord.
    /// </summary>
    private void HitPropellerTarget(Coords source, DamageSource damageSource) => TryDamageGoalCoord(
        targeting.SelectTarget(DamageSource.Propeller, source, TileSpeciality.None, includeSourceCoords: false),
        damageSource,
        TileKinds.None);

    private void HitByPropeller(Coords coords)
    {
        TryDamageGoalCoord(grid.GetCell(coords), DamageSource.Propeller, TileKinds.None);
        HitNeighbours(coords, DamageSource.Propeller, TileKinds.None);
    }

    private void HitNeighbours(Coords coords, DamageSource damageSource, TileKinds kind)
    {
        foreach (Cell neighbour in grid.GetAdjacentCells(coords))
            TryDamageGoalCoord(neighbour, damageSource, kind);
    }

    /// <summary>
    /// Only RowBreaker gives a row; every other speciality gives a column.
    /// </summary>
    private void HitLine(TileSpeciality speciality, Coords coords)
    {
        if (speciality == TileSpeciality.RowBreaker)
            HitRows(coords.Y, coords.Y);
        else
            HitColumns(coords.X, coords.X);
    }

    /// <summary>Hits the row and the column through a cell, and <paramref name="reach"/> more on each side.</summary>
    private void HitCross(Coords coords, int reach)
    {
        // For (4,4) and a reach of 1 this covers rows 3 to 5 and columns 3 to 5. Cells where they
        // cross are tried twice, and the second try meets the tile as the first left it. Near an
        // edge the range can start at -1, and cells that come back null are skipped.
        HitRows(coords.Y - reach, coords.Y + reach);
        HitColumns(coords.X - reach, coords.X + reach);
    }

    private void HitRows(int from, int to)
    {
        for (int x = 0; x < grid.Width; x++)
        {
            for (int y = from; y <= to; y++)
                TryDamageGoalCoord(grid.GetCell(new Coords(x, y)), DamageSource.LineBreakerArrowHor, TileKinds.None);
        }
    }

    private void HitColumns(int from, int to)
    {
        for (int y = 0; y < grid.Height; y++)
        {
            for (int x = from; x <= to; x++)
                TryDamageGoalCoord(grid.GetCell(new Coords(x, y)), DamageSource.LineBreakerArrowVer, TileKinds.None);
        }
    }

    private void HitByBomb(Coords coords)
    {
        foreach (Cell cell in grid.GetCellsInSquare(coords, BombSide))
            TryDamageGoalCoord(cell, DamageSource.Bomb, TileKinds.None);
    }

    private void HitFullGrid()
    {
        // Only goal cells can count, so visiting these gives the same result as walking the whole
        // board. The set is being enumerated while hits are recorded, so affectedGoalCoords must
        // be a different set.
        foreach (Coords coords in goalCoords)
            TryDamageGoalCoord(grid.GetCell(coords), DamageSource.MultiBomb, TileKinds.None);
    }

    private bool TryDamageGoalCoord(Cell? cell, DamageSource damageSource, TileKinds kind)
    {
        if (cell is null
            || !goalCoords.Contains(cell.Coords)
            || !GoalReach.CanDamageCell(cell, damageSource, kind))
            return false;

        // Damage is applied at once, not gathered, so later hits of the same move are checked
        // against the changed tile. Cells turned away above keep their tile untouched.
        GoalReach.ApplyDamageToTile(cell, kind, tilesToRestore);
        affectedGoalCoords.Add(cell.Coords);
        return true;
    }
}
