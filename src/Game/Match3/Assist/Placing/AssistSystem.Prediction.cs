using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Model.Tiles.Kinds.Large;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Match3.Assist.Placing;

// Predicts the damage that a match would do to the goals.
public sealed partial class AssistSystem
{
    private readonly CoordsSet _adjacentCoords = new();

    /// <summary>Whether a move would hit anything that matters for the goals.</summary>
    /// <param name="affectedGoalCoords">Emptied first; then lists the goal cells that the move reaches.</param>
    /// <param name="tilesToRestore">Room to work in; empty before and after.</param>
    public bool HasAffectedGoalCoords(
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
    public int CountGoalCellsHitByMatches(Grid grid, PossibleMove move, CoordsSet goalCoords)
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
    public bool HasAffectedGoalCoords(
        Grid grid,
        Match match,
        CoordsSet goalCoords,
        CoordsSet affectedGoalCoords,
        Dictionary<Coords, Tile> tilesToRestore)
    {
        _adjacentCoords.Clear();
        match.GetMatchAdjacentCoords(_adjacentCoords);

        foreach (Coords coords in _adjacentCoords)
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
    internal static bool CanDamageCell(Cell cell, DamageSource damageSource, TileKinds kind)
    {
        Cell mainCell = cell.GetMainCellReference(out _);
        if (mainCell.Tile is { } tile)
            return tile.CanBeDamagedBy(damageSource, kind);

        return mainCell.CanReceiveAdjacentDamageWhenCellIsEmpty() || mainCell.CanReceiveDirectDamageWhenCellIsEmpty();
    }

    /// <summary>Takes an item of a colour out of tiles that hold several; a copy of the tile is hit in its place.</summary>
    internal static void ApplyDamageToTile(Cell cell, TileKinds kind, Dictionary<Coords, Tile> tilesToRestore)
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
}
