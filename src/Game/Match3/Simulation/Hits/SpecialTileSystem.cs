using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits.Effects;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>What each booster does, alone or combined, and mechanics that act like them.</summary>
/// <remarks>An effect records how it looks and gives back its hits, which the caller adds to its own.</remarks>
public static class SpecialTileSystem
{
    public static Queue PopRowBreaker(
        SimulationContext context,
        Cell cell,
        HashSet<Tile>? immuneTiles = null,
        HitWaitParams? hitWaitParams = null) =>
        LineBreakerEffects.PopRowBreaker(context, cell, immuneTiles, hitWaitParams);

    public static Queue PopColumnBreaker(
        SimulationContext context,
        Cell cell,
        HashSet<Tile>? immuneTiles = null,
        HitWaitParams? hitWaitParams = null) =>
        LineBreakerEffects.PopColumnBreaker(context, cell, immuneTiles, hitWaitParams);

    /// <summary>Two line breakers clear a row and a column.</summary>
    public static Queue PopCross(
        SimulationContext context,
        Cell targetCell,
        Cell otherCell,
        HashSet<Tile>? immuneTiles = null) =>
        LineBreakerEffects.PopCross(context, targetCell, otherCell, immuneTiles);

    /// <summary>A bomb and a line breaker clear three rows and three columns.</summary>
    public static Queue PopTripleCross(
        SimulationContext context,
        Cell targetCell,
        Cell otherCell,
        TileSpeciality lineBreakerSpeciality,
        HashSet<Tile>? immuneTiles = null) =>
        LineBreakerEffects.PopTripleCross(context, targetCell, otherCell, lineBreakerSpeciality, immuneTiles);

    /// <summary>The explosion of a bomb, ring by ring from its middle.</summary>
    /// <param name="radius">The square's radius in cells; below 1 only the four neighbours are reached.</param>
    /// <param name="otherCell">The second of two bombs that explode together.</param>
    public static Queue PopSquareClearer(
        SimulationContext context,
        Cell targetCell,
        float radius,
        HitWaitParams? hitWaitParams = null,
        Cell? otherCell = null) =>
        ExplosionEffects.PopSquareClearer(context, targetCell, radius, hitWaitParams, otherCell);

    /// <summary>A blast that reaches every cell, the near ones first.</summary>
    public static Queue DynamiteBlastAllTiles(SimulationContext context, Cell sourceCell) =>
        ExplosionEffects.DynamiteBlastAllTiles(context, sourceCell);

    /// <summary>Hits every tile that a whirlpool could.</summary>
    public static Queue AlmostEmptyRemoveAllTiles(Grid grid) => ExplosionEffects.AlmostEmptyRemoveAllTiles(grid);

    /// <summary>A propeller that takes off hits its own cell and the four around it.</summary>
    /// <param name="noRealDamage">Whether the cross is only shown.</param>
    public static Queue PopSmallCross(
        SimulationContext context,
        Cell cell,
        HashSet<Tile>? immuneTiles = null,
        bool noRealDamage = false) =>
        FlightEffects.PopSmallCross(context, cell, immuneTiles, noRealDamage);

    /// <param name="propellerComboIndex">The place among the propellers of two swapped ones; -1 for a lone one.</param>
    public static Queue RemoveWithPropellerAttack(
        SimulationContext context,
        Cell cell,
        HashSet<Tile>? immuneTiles = null,
        HitWaitParams? hitWaitParams = null,
        int propellerComboIndex = -1) =>
        FlightEffects.RemoveWithPropellerAttack(context, cell, immuneTiles, hitWaitParams, propellerComboIndex);

    /// <summary>A propeller carries another booster to its target, where that goes off.</summary>
    public static Queue AttackWithPropellerCombo(
        SimulationContext context,
        Coords firstCellCoords,
        Coords secondCellCoords,
        TileSpeciality speciality) =>
        FlightEffects.AttackWithPropellerCombo(context, firstCellCoords, secondCellCoords, speciality);

    /// <summary>The spray of a skunk that was hit.</summary>
    public static Queue RemoveWithSkunkHit(SimulationContext context, Tile tile, HitContext hitContext) =>
        FlightEffects.RemoveWithSkunkHit(context, tile, hitContext);

    /// <summary>The rockets of fireworks that go off.</summary>
    public static Queue RemoveWithFireWorks(SimulationContext context, Cell cell, HitWaitParams hitWaitParams) =>
        FlightEffects.RemoveWithFireWorks(context, cell, hitWaitParams);

    /// <summary>Two colour bombs hit the whole board, once for each wave.</summary>
    public static Queue WhirlpoolAllTiles(SimulationContext context, Cell firstCell, Cell secondCell) =>
        WhirlpoolEffects.WhirlpoolAllTiles(context, firstCell, secondCell);

    /// <summary>A colour bomb removes the tiles of its colour.</summary>
    /// <param name="tileKindsList">The colours to choose from, the wanted one first; cut to those that are taken.</param>
    public static Queue RemoveAllColorTiles(
        SimulationContext context,
        Cell colorBombCell,
        List<TileKinds> tileKindsList,
        HashSet<Tile>? immuneTiles = null) =>
        ColorBombEffects.RemoveAllColorTiles(context, colorBombCell, tileKindsList, immuneTiles);

    /// <summary>A colour bomb and another booster: the tiles of a colour become such boosters, and all go off.</summary>
    /// <param name="tileKindsList">The colours to choose from, the wanted one first; cut to those that are taken.</param>
    public static Queue ChangeAllColorTilesIntoAndHit(
        SimulationContext context,
        Cell colorBombCell,
        Cell specialTileCell,
        List<TileKinds> tileKindsList,
        HashSet<Tile>? immuneTiles = null) =>
        ColorBombComboEffects.ChangeAllColorTilesIntoAndHit(context, colorBombCell, specialTileCell, tileKindsList, immuneTiles);

    /// <summary>Whether a tile can be turned into a booster. Tiles that count for an event cannot.</summary>
    public static bool IsTileConvertableToBooster(Tile tile) => ColorBombComboEffects.IsTileConvertableToBooster(tile);
}
