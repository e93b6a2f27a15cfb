/*
 * Splits a board cell into PieceState objects that can each be put on a board alone. Split yields
 * the layers of the cell first, then the covers of its tile, then the tile without them; a cell
 * without a tile ends after its layers. Each piece carries a subject, the values that tell its
 * states apart, and a CellDto to rebuild it from. The table s_covers decides both what is split
 * off and what the bare tile loses.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Snapshots;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.DevTools.Boards.States;

/// <summary>Takes a cell apart into what is drawn by itself: the layers of the cell, its tile, and the tile's covers.</summary>
internal static class CellPieces
{
    // Notes of the simulation, which nothing draws.
    private const TileState Notes = TileState.InTransition | TileState.SupermatchProduct | TileState.AutomatchProduct;

    /// <summary>
    /// Count names the parameter that holds the cover's layers; None marks a cover without a count.
    /// </summary>
    private static readonly (TileState Mod, TileParamEnum Count)[] s_covers =
    [
        (TileState.ChainMod, TileParamEnum.ChainLayerCount),
        (TileState.IceCubeMod, TileParamEnum.IceLayerCount),
        (TileState.VaseMod, TileParamEnum.VaseLayerCount),
        (TileState.SandMod, TileParamEnum.None),
        (TileState.GameEventLabel, TileParamEnum.None),
        (TileState.StealingHatLabel, TileParamEnum.None),
    ];

    public static IEnumerable<PieceState> Split(Cell cell)
    {
        foreach (CellState layer in Enum.GetValues<CellState>())
        {
            // Only single flags pass: 0 and combined values such as 3 are skipped, so no layer is
            // described twice.
            if (int.IsPow2((int)layer) && cell.IsAnyOf(layer))
                yield return DescribeLayer(cell, layer);
        }

        if (cell.Tile is not { } tile)
            yield break;

        // Flags that the catalog lists for the asset belong to the tile itself and are not split
        // off as covers. An asset that the catalog lacks has no such flags.
        TileState own = TileCatalog.Find(tile.Asset)?.State ?? TileState.None;
        foreach ((TileState mod, TileParamEnum count) in s_covers)
        {
            if ((tile.State & mod & ~own) != 0)
                yield return DescribeCover(mod, count, tile.GetParam(count));
        }

        yield return DescribeBare(tile, own);
    }

    /// <summary>Names a layer of a cell. Some tiles have the same name, so it says that it is a cell's.</summary>
    public static string NameOf(CellState layer) => $"Cell:{layer}";

    private static PieceState DescribeLayer(Cell cell, CellState layer)
    {
        CellDto shown = cell.ToDto();
        shown.TileDto = null;
        // Only this layer's flag stays. Counts of other layers may remain in the DTO, but they are
        // not listed and so do not tell states apart.
        shown.State = layer;
        return new PieceState(NameOf(layer), ListValues(shown, layer), shown);
    }

    /// <summary>
    /// Names must not repeat within a piece, because PieceState collects them with ToDictionary,
    /// which throws on duplicates.
    /// </summary>
    private static IEnumerable<(string Name, int Value)> ListValues(CellDto cell, CellState layer) => layer switch
    {
        CellState.BackOne or CellState.BackDouble or CellState.Petal => [(nameof(cell.BackgroundCount), cell.BackgroundCount)],
        CellState.Ivy => [(nameof(cell.IvyCount), cell.IvyCount)],
        CellState.Wall => [(nameof(cell.Walls), (int)(cell.Walls?.directions ?? 0))],
        CellState.InvisibleWall => [(nameof(cell.InvisibleWalls), (int)(cell.InvisibleWalls?.directions ?? 0))],
        CellState.DestructibleWall => (cell.DestructibleWalls?.DestructibleWall ?? [])
            .OfType<DestructibleWall>()
            .Select(static wall => (wall.Directions.ToString(), wall.Count)),
        CellState.Tnt =>
        [
            (nameof(cell.SizeX), cell.SizeX),
            (nameof(cell.SizeY), cell.SizeY),
            (nameof(cell.TntTarget), (int)cell.TntTarget),
            (nameof(cell.TntKind), (int)cell.TntKind),
            (nameof(cell.TntCount), cell.TntCount),
        ],
        _ => [],
    };

    private static PieceState DescribeCover(TileState mod, TileParamEnum count, int layers)
    {
        // The cover goes on a plain red tile, so it gives the same piece whatever tile it lay on.
        // IceCubeMod with two layers reads "IceCubeMod IceLayerCount=2".
        TileParam[] parameters = count == TileParamEnum.None ? [] : [new TileParam(count, layers)];
        Tile tile = TileFactory.CreateUnspecifiedTile(0, TileOrigin.Default, TileAsset.Simple, mod, TileKinds.Red, parameters);
        return new PieceState(mod.ToString(), parameters.Select(Name), new CellDto { TileDto = tile.ToDto() });
    }

    /// <summary>Describes the tile alone. Which shelves belong together is no state of one of them.</summary>
    private static PieceState DescribeBare(Tile tile, TileState own)
    {
        TileState covers = s_covers.Aggregate(TileState.None, static (all, cover) => all | cover.Mod) & ~own;
        TileDto shown = tile.ToDto();
        bool isCovered = (shown.State & covers) != 0;
        // A covered tile keeps just its catalog flags and AnimalMod, an uncovered one its whole
        // state. The notes are removed from both.
        shown.State = (isCovered ? own | (shown.State & TileState.AnimalMod) : shown.State) & ~Notes;
        shown.TileParams?.RemoveAll(static param =>
            param.Param == TileParamEnum.ShelfGroupIdentifier || Array.Exists(s_covers, cover => cover.Count == param.Param));
        List<(string, int)> values = [.. (shown.TileParams ?? []).Select(Name)];
        if (tile.Kind != TileKinds.None)
            values.Add((nameof(tile.Kind), shown.Kind));

        // State flags are not listed as values, so this entry tells an animal tile from the same
        // tile without one.
        if (tile.IsAnyOf(TileState.AnimalMod))
            values.Add((nameof(TileState.AnimalMod), 1));

        return new PieceState(tile.Asset.ToString(), values, new CellDto { TileDto = shown });
    }

    private static (string Name, int Value) Name(TileParam param) => (param.Param.ToString(), param.Value);
}
