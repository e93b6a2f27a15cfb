using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Model.Tiles.Kinds.Large;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Match3.Assist.Placing;

/// <summary>Predicts whether a match, or a booster made from it, would hit anything that matters for the goals.</summary>
internal static class GoalReach
{
    private const int BombReach = 3;

    /// <summary>Whether a move would hit anything that matters for the goals.</summary>
    /// <param name="affectedGoalCoords">Emptied first; then lists the goal cells that the move reaches.</param>
    /// <param name="tilesToRestore">Room to work in; empty before and after.</param>
    public static bool HasAffectedGoalCoords(
        Grid grid,
        PossibleMove move,
        MechanicTargetingManager targeting,
        CoordsSet goalCoords,
        CoordsSet affectedGoalCoords,
        Dictionary<Coords, Tile> tilesToRestore)
    {
        affectedGoalCoords.Clear();
        if (move.Matches is { } matches)
        {
            foreach (Match match in matches)
                HasAffectedGoalCoords(grid, match, goalCoords, affectedGoalCoords, tilesToRestore);
        }

        new BoosterPrediction(grid, targeting, goalCoords, affectedGoalCoords, tilesToRestore).Play(move);

        RestoreTiles(grid, tilesToRestore);
        return affectedGoalCoords.Count > 0;
    }

    /// <summary>Returns how many goal cells the matches of a move hit. The boosters that they set off do not count.</summary>
    public static int CountGoalCellsHitByMatches(Grid grid, PossibleMove move, CoordsSet goalCoords)
    {
        CoordsSet affectedGoalCoords = new();
        Dictionary<Coords, Tile> tilesToRestore = [];
        if (move.Matches is { } matches)
        {
            foreach (Match match in matches)
                HasAffectedGoalCoords(grid, match, goalCoords, affectedGoalCoords, tilesToRestore);
        }

        RestoreTiles(grid, tilesToRestore);
        return affectedGoalCoords.Count;
    }

    /// <summary>Checks a single match. The tiles that it damages stay damaged until they are restored.</summary>
    public static bool HasAffectedGoalCoords(
        Grid grid,
        Match match,
        CoordsSet goalCoords,
        CoordsSet affectedGoalCoords,
        Dictionary<Coords, Tile> tilesToRestore)
    {
        CoordsSet adjacentCoords = new();
        match.GetMatchAdjacentCoords(adjacentCoords);

        foreach (Coords coords in adjacentCoords)
        {
            if (!grid.TryGetCell(coords, out Cell? cell))
                continue;

            Cell mainCell = cell.GetMainCellReference(out _);
            if (!goalCoords.Contains(mainCell.Coords))
                continue;

            if (match.Contains(coords))
            {
                if (IsHitByMatch(mainCell, match.Kind))
                    affectedGoalCoords.Add(coords);
            }
            else if (IsHitBesideMatch(mainCell, match.Kind))
            {
                ApplyDamageToTile(mainCell, match.Kind, tilesToRestore);
                affectedGoalCoords.Add(coords);
            }
        }

        return affectedGoalCoords.Count > 0;
    }

    /// <summary>Whether a hit could damage what is on a cell.</summary>
    public static bool CanDamageCell(Cell cell, DamageSource damageSource, TileKinds kind)
    {
        Cell mainCell = cell.GetMainCellReference(out _);
        if (mainCell.Tile is { } tile)
            return tile.CanBeDamagedBy(damageSource, kind);

        return mainCell.CanReceiveAdjacentDamageWhenCellIsEmpty() || mainCell.CanReceiveDirectDamageWhenCellIsEmpty();
    }

    /// <summary>Takes an item of a colour out of tiles that hold several; a copy of the tile is hit in its place.</summary>
    public static void ApplyDamageToTile(Cell cell, TileKinds kind, Dictionary<Coords, Tile> tilesToRestore)
    {
        if (cell.Tile is DynamiteBoxTile)
        {
            TakeOutColor(
                cell,
                cell.Tile,
                kind,
                TileParamEnum.DynamiteBoxColors,
                TileParamEnum.DynamiteSticksCount,
                DynamiteBoxTile.NumberOfSticks,
                tilesToRestore);
        }
        else if (cell.Tile is SodaTile)
        {
            TakeOutColor(
                cell,
                cell.Tile,
                kind,
                TileParamEnum.SodaColors,
                TileParamEnum.SodaBottlesCount,
                SodaTile.NumberOfBottles,
                tilesToRestore);
        }
    }

    /// <summary>Whether a booster made from a match could hit anything that matters for the goals.</summary>
    public static bool CanAffectGoalCoords(Match match, TileSpeciality speciality, Grid grid, CoordsSet goalCoords)
    {
        Coords place = match.GetSpawnCoord(grid);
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

    private static void TakeOutColor(
        Cell cell,
        Tile tile,
        TileKinds kind,
        TileParamEnum colorsParam,
        TileParamEnum countParam,
        int slotCount,
        Dictionary<Coords, Tile> tilesToRestore)
    {
        int colors = tile.GetParam(colorsParam);
        int slot = ColorSlots.IndexOf(colors, ColorSlots.Encode(kind), slotCount);
        if (slot < 0)
            return;

        // The prediction's board shares its cells with the real one, whose tile must stay as it is.
        if (tilesToRestore.TryAdd(cell.Coords, tile))
            tile = tile.Clone();

        tile.SetParam(colorsParam, ColorSlots.Set(colors, 0, slot));
        tile.SetParam(countParam, tile.GetParam(countParam) - 1);
        cell.Tile = tile;
    }

    private static bool IsHitByMatch(Cell mainCell, TileKinds kind)
    {
        bool hasLayers = mainCell.BackgroundCount > 0;
        return mainCell.Tile is { } tile
            ? hasLayers || tile.CanBeDamagedBy(DamageSource.Match, kind)
            : hasLayers && mainCell.CanReceiveDirectDamageWhenCellIsEmpty();
    }

    private static bool IsHitBesideMatch(Cell mainCell, TileKinds kind) => mainCell.Tile is { } tile
        ? tile.CanBeDamagedBy(DamageSource.Adjacent, kind)
        : mainCell.CanReceiveAdjacentDamageWhenCellIsEmpty();

    private static void RestoreTiles(Grid grid, Dictionary<Coords, Tile> tilesToRestore)
    {
        if (tilesToRestore.Count == 0)
            return;

        foreach ((Coords coords, Tile tile) in tilesToRestore)
            grid.GetCell(coords)!.Tile = tile;

        tilesToRestore.Clear();
    }

    private static bool CanAffectArea(
        Grid grid,
        Coords from,
        Coords to,
        DamageSource damageSource,
        TileKinds kind,
        CoordsSet goalCoords)
    {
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
        int kinds = 0;
        foreach (Coords coords in place.GetCoordsAround(distance: 1, includeCenter: true))
        {
            if (grid.GetCell(coords)?.Tile is { } tile && tile.IsMatchable())
                kinds |= tile.Kind.ToBit();
        }

        foreach (Coords coords in goalCoords)
        {
            if (grid.TryGetCell(coords, out Cell? cell)
                && cell.Tile is { } tile
                && (kinds & tile.Kind.ToBit()) != 0
                && CanDamageCell(cell, DamageSource.RemoveColorTiles, tile.Kind))
                return true;
        }

        return false;
    }
}
