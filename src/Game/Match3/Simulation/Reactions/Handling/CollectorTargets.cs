/*
 * Answers which tiles lower a TNT overlay or a tuk-tuk, and how many more of a colour the board
 * still needs. It reads the grid and changes nothing. IsTntCounting checks that an overlay is
 * present and still counting, then leaves the sort of tile to IsTileMatchTargetType, while
 * tuk-tuks go by colour alone through IsOfColor. GetTilesLeftToCollect applies both tests to the
 * whole grid, for simple tiles only.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

/// <summary>Decides which tiles count for a TNT overlay or a tuk-tuk.</summary>
internal static class CollectorTargets
{
    /// <summary>Whether a TNT overlay counts tiles of that sort.</summary>
    public static bool IsTileMatchTargetType(
        TntTargetType targetType,
        TileKinds tntKind,
        TileAsset tileAsset,
        TileKinds tileKind)
    {
        switch (targetType)
        {
            case TntTargetType.Simple:
                // An overlay of kind None or Undefined takes simple tiles of any colour; with
                // another kind it takes only that one.
                return tileAsset == TileAsset.Simple
                    && (tntKind is TileKinds.None or TileKinds.Undefined || tntKind == tileKind);
            case TntTargetType.BoosterAny:
                return tileAsset is TileAsset.RowBreaker or TileAsset.ColumnBreaker or TileAsset.Bomb
                    or TileAsset.ColorBomb or TileAsset.Propeller;
            case TntTargetType.BoosterLineBreaker:
                return tileAsset is TileAsset.RowBreaker or TileAsset.ColumnBreaker;
            default:
                // Targets that count layers, such as Ivy and Grass, come back from ToAsset as
                // Undefined. The first test keeps them from matching a tile whose asset is
                // Undefined as well.
                return tileAsset != TileAsset.Undefined && tileAsset == ToAsset(targetType);
        }
    }

    /// <summary>How many tiles of a colour the TNT overlays, or the tuk-tuks, still wait for.</summary>
    public static int GetTilesLeftToCollect(Grid grid, TileKinds tileKinds)
    {
        int tntCount = 0;
        int tukTukCount = 0;

        foreach (Cell cell in grid.Cells)
        {
            if (IsTntCounting(cell, TileAsset.Simple, tileKinds))
                tntCount += cell.TntCount;

            if (cell.Tile is { Speciality: TileSpeciality.TukTuk } tukTuk && IsOfColor(tukTuk, tileKinds))
                tukTukCount += tukTuk.GetParam(TileParamEnum.TukTukCount);
        }

        // One dying tile can lower an overlay and a tuk-tuk at once, so the two sums overlap and
        // are not added. Overlays with 5 and 3 left and a tuk-tuk with 6 give max(8, 6) = 8, not
        // 14.
        return Math.Max(tntCount, tukTukCount);
    }

    public static bool IsOfColor(Tile tukTuk, TileKinds kind) =>
        tukTuk.GetParam(TileParamEnum.TukTukColor) == (int)kind;

    /// <summary>
    /// The state alone is not enough: a count reaches 0 before the overlay is taken off the cell,
    /// and in between it must not count further.
    /// </summary>
    public static bool IsTntCounting(Cell cell, TileAsset asset, TileKinds kind) => cell.IsAnyOf(CellState.Tnt)
        && cell.TntCount >= 1
        && IsTileMatchTargetType(cell.TntTarget, cell.TntKind, asset, kind);

    private static TileAsset ToAsset(TntTargetType targetType) => targetType switch
    {
        TntTargetType.BoosterBomb => TileAsset.Bomb,
        TntTargetType.BoosterBolt => TileAsset.ColorBomb,
        TntTargetType.DropItem => TileAsset.DropItem,
        TntTargetType.Litter => TileAsset.Litter,
        TntTargetType.Pinata => TileAsset.Pinata,
        TntTargetType.Sticker => TileAsset.Sticker,
        TntTargetType.ColorCrate => TileAsset.ColorCrate,
        TntTargetType.Watermelon => TileAsset.Watermelon,
        TntTargetType.MoneyBag => TileAsset.MoneyBag,
        TntTargetType.Egg => TileAsset.Egg,
        TntTargetType.Bird => TileAsset.Bird,
        TntTargetType.Sheep => TileAsset.Sheep,
        TntTargetType.Banana => TileAsset.Banana,
        TntTargetType.Monkey => TileAsset.Monkey,
        TntTargetType.Hen => TileAsset.Hen,
        TntTargetType.Chicken => TileAsset.Chicken,
        TntTargetType.Bee => TileAsset.Bee,
        TntTargetType.Mole => TileAsset.Mole,
        TntTargetType.Squid => TileAsset.Squid,
        TntTargetType.FlowerPot => TileAsset.FlowerPot,
        TntTargetType.BigMonkey => TileAsset.BigMonkey,
        _ => TileAsset.Undefined,
    };
}
