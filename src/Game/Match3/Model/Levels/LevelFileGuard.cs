/*
 * Checks the contents of a level file in two passes and throws InvalidDataException at the first
 * value that breaks a limit. CheckRecord goes through the raw record cell by cell, and hands each
 * cell to CheckCell and its tile to CheckTile, before sizes or coordinates are put to use.
 * CheckFootprints needs a built Grid, because only there can it be seen which cells a large tile
 * or a TNT covers. The checks end in Check, mostly by way of CheckRange, and nothing is repaired
 * or returned.
 */
using Tilewind.Formats.Messages.Level;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Model.Tiles.Kinds.Large;

namespace Tilewind.Match3.Model.Levels;

/// <summary>Refuses level files whose numbers no board could have, and names the cell.</summary>
/// <remarks>Files come from downloads too. What they hold ends up as sizes, indexes and counts of loops.</remarks>
internal static class LevelFileGuard
{
    private const int MostCells = Grid.MaxDimensionX * Grid.MaxDimensionY;
    private const int MostParams = 64;
    private const int HighestCount = 9999;
    private const int AllDirections = 0xFF;
    /// <summary>
    /// One bit for each colour from 1 to COUNT - 1, with colour k at bit k - 1. If COUNT were 7,
    /// this would be (1 &lt;&lt; 6) - 1 = 63, the bits of colours 1 to 6.
    /// </summary>
    private const int AllColors = (1 << ((int)TileKinds.COUNT - 1)) - 1;

    /// <summary>
    /// A missing cell list counts as an empty one. The number of cells is checked before the loop,
    /// so a huge list is refused without being walked through.
    /// </summary>
    public static void CheckRecord(PBLevel record)
    {
        List<PBCell> cells = record.Grid!.Cells ?? [];
        Check(cells.Count <= MostCells, $"there are {cells.Count} cells, and {MostCells} at most fit on a board");
        Check((record.UsedKindsTypes & ~AllColors) == 0, $"the colours {record.UsedKindsTypes:X} include some that do not exist");

        CoordsSet places = new();
        foreach (PBCell cell in cells)
        {
            Coords place = new(cell.X, cell.Y);
            // Column and row are checked before the place joins the set, so the set only ever
            // holds places within the largest board.
            CheckRange(place, "column", cell.X, 0, Grid.MaxDimensionX - 1);
            CheckRange(place, "row", cell.Y, 0, Grid.MaxDimensionY - 1);
            Check(places.Add(place), $"there are two cells at {place}");
            CheckCell(place, cell);
            if (cell.Tile is { } tile)
                CheckTile(place, tile);
        }
    }

    /// <summary>Refuses large tiles and overlays that reach off the board or into a hole.</summary>
    public static void CheckFootprints(Grid grid)
    {
        // Computing the covered cells marks them, so work on a copy.
        Grid copy = grid.Clone();
        // This has to run before the loop, which reads the ReferencedCells that it fills in.
        copy.RefrehsAllCellsMultisizeCaches();

        foreach (Cell cell in copy.Cells)
        {
            if (cell.Tile is { } tile)
            {
                // A 2 by 3 tile must have 6 referenced cells; with fewer, part of it has no cell
                // to lie on. A size of 0 in either direction gives 0 and passes, since such a tile
                // claims no area.
                int size = tile.GetParam(TileParamEnum.SizeX) * tile.GetParam(TileParamEnum.SizeY);
                Check(cell.ReferencedCells.Count == size || size == 0, $"the tile at {cell.Coords} reaches off the board");

                // A bar is as long as the hits that it still stands, so one with more hits than cells would grow.
                bool isBarLongEnough = tile is not BarTile || tile.GetParam(TileParamEnum.AdjacentHp) <= Math.Max(size, 1);
                // With Math.Max, a bar of size 0 may still stand one hit. Tiles of other kinds
                // pass whatever their AdjacentHp.
                Check(isBarLongEnough, $"the bar at {cell.Coords} stands more hits than it has cells");
            }

            // Cells without TNT pass at once. For the others, each coordinate of the overlay must
            // lead to a cell, so one hole beneath it is enough to refuse the file.
            bool isOverlayInside = cell.IsNoneOf(CellState.Tnt)
                || cell.GetOverlayCoords().All(coords => copy.TryGetCell(coords, out _));
            Check(isOverlayInside, $"the TNT at {cell.Coords} reaches off the board");
        }
    }

    private static void CheckCell(Coords place, PBCell cell)
    {
        CheckRange(place, "background layers", cell.BackgroundCount, 0, HighestCount);
        CheckRange(place, "ivy layers", cell.IvyCount, 0, HighestCount);
        CheckRange(place, "walls", cell.CellWalls, 0, AllDirections);
        CheckRange(place, "invisible walls", cell.CellInvisibleWalls, 0, AllDirections);
        CheckRange(place, "TNT count", cell.TntCount, 0, HighestCount);
        CheckRange(place, "TNT width", cell.SizeX, 0, Grid.MaxDimensionX);
        CheckRange(place, "TNT height", cell.SizeY, 0, Grid.MaxDimensionY);
        CheckRange(place, "TNT target", cell.TntTarget, 0, (int)TntTargetType.BigMonkey);
        // The cast keeps the low 16 bits and reads them as a signed number, so a stored 65535 is
        // compared as -1.
        CheckRange(place, "TNT colour", (short)cell.TntTileKind, (int)TileKinds.Undefined, (int)TileKinds.White);

        if (cell.CellDestructibleWalls is not { } walls)
            return;

        // A cell may leave the list out, but a list that is there needs at least NumberOfWalls
        // entries. Extra entries are allowed, and their layers are checked too.
        Check(
            walls.Count >= DestructibleWalls.NumberOfWalls,
            $"{place} has {walls.Count} destructible walls instead of {DestructibleWalls.NumberOfWalls}");
        foreach (PBDestructibleWalls wall in walls)
            CheckRange(place, "layers of a destructible wall", wall.Count, 0, HighestCount);
    }

    private static void CheckTile(Coords place, PBTile tile)
    {
        CheckRange(place, "colour of the tile", tile.Kind, (int)TileKinds.Undefined, (int)TileKinds.White);
        List<PBTileParam> parameters = tile.TileParams ?? [];
        // The count is limited before ToParams converts the list. A tile without a list has 0
        // parameters and passes.
        CheckRange(place, "number of parameters", parameters.Count, 0, MostParams);

        foreach (TileParam param in parameters.ToParams())
        {
            (int lowest, int highest) = GetRange(param.Param);
            CheckRange(place, param.Param.ToString(), param.Value, lowest, highest);
        }
    }

    /// <summary>
    /// Parameters without a case of their own must lie within 0 to HighestCount, so a new one that
    /// can be negative or holds packed values needs its own case. For packed values the range is
    /// the whole of int, which lets every value through.
    /// </summary>
    private static (int Lowest, int Highest) GetRange(TileParamEnum param) => param switch
    {
        TileParamEnum.SizeX => (0, Grid.MaxDimensionX),
        TileParamEnum.SizeY => (0, Grid.MaxDimensionY),
        TileParamEnum.TileCreateCountForReaction => (0, MostCells),
        TileParamEnum.JellyFishColor or TileParamEnum.TukTukColor => (0, (int)TileKinds.White),
        TileParamEnum.IceBarOrientation or TileParamEnum.MetalBarOrientation
            or TileParamEnum.GondolaOrientation or TileParamEnum.TukTukOrientation => (-360, 360),

        // These hold several small numbers each.
        TileParamEnum.SquidsState or TileParamEnum.SodaColors or TileParamEnum.DynamiteBoxColors
            or TileParamEnum.TileToSpawnFromReaction => (int.MinValue, int.MaxValue),
        _ => (0, HighestCount),
    };

    /// <summary>
    /// Both ends belong to the range: a column of MaxDimensionX - 1 passes, and MaxDimensionX does
    /// not.
    /// </summary>
    private static void CheckRange(Coords place, string what, int value, int lowest, int highest) => Check(
        value >= lowest && value <= highest,
        $"the {what} of {place} is {value}, which lies outside {lowest} to {highest}");

    private static void Check(bool isRight, string fault)
    {
        if (!isRight)
            throw new InvalidDataException(fault);
    }
}
