/*
 * Builds the hits and recorded actions for a colour bomb merged with another booster: tiles of the
 * taken colours are swapped for such boosters, and each is hit at once so that it goes off.
 * ChangeAllColorTilesIntoAndHit first gathers and sorts the targets, then records the animations,
 * then changes the board cell by cell while filling the queue it returns. The targets and their
 * colours must be read before that last step, because the new boosters have no colour. Colour
 * choice, timing and the freeze come from ColorBombPower.
 */
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Simulation.Hits.Effects;

/// <summary>A colour bomb combined with another booster.</summary>
internal static class ColorBombComboEffects
{
    /// <summary>A colour bomb and another booster: the tiles of a colour become such boosters, and all go off.</summary>
    /// <param name="tileKindsList">The colours to choose from, the wanted one first; cut to those that are taken.</param>
    public static Queue ChangeAllColorTilesIntoAndHit(
        SimulationContext context,
        Cell colorBombCell,
        Cell specialTileCell,
        List<TileKinds> tileKindsList,
        HashSet<Tile>? immuneTiles = null)
    {
        IRootSimulationHandler handler = context.Handler;
        M3Settings settings = context.InputParams.Settings;
        // The second cell must still hold its booster here; the speciality found decides what the
        // targets turn into.
        TileSpeciality speciality = specialTileCell.Tile!.Speciality;
        // Shortens the caller's list in place, so it has to precede the search for targets and the
        // duration, which both depend on the colours left.
        ColorBombPower.TrimToStrength(context, tileKindsList);
        TileKinds kind = ColorBombPower.ChooseKind(context, tileKindsList);
        BoltInfo info = new(isCombo: true, EffectIds.Next());

        List<Cell> targets = FindCellsToConvert(context.Grid, specialTileCell, tileKindsList);
        // Fixes the order of the hits and of the random draws in ChooseBooster, nearest cell
        // first, independent of the order of grid.Cells.
        ExplosionEffects.SortByDistance(targets, colorBombCell.Coords);

        BoltBoosterComboAnimSettings timing =
            settings.GetSettingsForEffect<BoltBoosterComboAnimSettings>(FxType.BoltBoosterCombine)!;
        // Each colour after the first adds one stage delay to the minimum, so three colours add
        // two.
        float duration = ColorBombPower.GetBoltDuration(settings, timing, tileKindsList);

        handler.AddAction(new ActionPlayTileAnim(specialTileCell.Coords, TileLayerViewAnims.FormationByBoltIntro, delay: 0));
        handler.AddAction(new ActionPowerUpVoiceover());
        handler.AddAction(speciality == TileSpeciality.Bomb
            ? new ActionBoltBombCombineCharacterAnim()
            : new ActionBoltLinebreakerCombineCharacterAnim());
        ColorBombPower.CollectForRace(
            context,
            settings.DiscoRushSpecialTileMatch * targets.Count,
            duration,
            colorBombCell.Coords);
        handler.AddAction(new ActionSpawnBoltBoosterCombo(colorBombCell.Coords, specialTileCell.Coords, kind, duration));
        // ConvertAll copies the colours into a new list right away. After the loop below,
        // converted cells would report TileKinds.None.
        handler.AddAction(new ActionSpawnLightningBoltsFromPoint(
            info.BoltId,
            colorBombCell.Coords,
            targets.ConvertAll(static cell => new CellWithTileKinds(cell, cell.Tile!.Kind)),
            timing.MinDuration,
            duration,
            timing.LightningsWidth,
            speciality));

        Queue queue = new("ChangeAllColorTilesInto");
        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, colorBombCell, busyTime: 1);
        // The lock is lifted by a pre-hit action at delay 0, the same delay as the hits below, so
        // tiles do not settle while cells are being emptied and refilled.
        ColorBombPower.FreezeUntilHit(context, queue);
        queue.AppendHit(0, HitWithUnboundBolt(colorBombCell, info));
        // A null set spares nothing. A booster in the set is not hit, though it still gives its
        // speciality to the targets.
        if (immuneTiles?.Contains(specialTileCell.Tile) != true)
            queue.AppendHit(0, ColorBombPower.HitWithBolt(specialTileCell, info, TileKinds.None));

        foreach (Cell cell in targets)
        {
            // Tiles that cannot become boosters are still struck by the bolt, but stay in place
            // until that hit.
            if (!IsTileConvertableToBooster(cell.Tile!))
            {
                queue.AppendHit(0, HitWithUnboundBolt(cell, info));
                continue;
            }

            // The old tile is cleared before the booster goes in, and the hit is queued for the
            // cell, where it will meet the new booster.
            SpecialTileSystemLogic.ClearAndBusyCell(context, queue, cell, busyTime: 0);
            PutBooster(context, cell, ChooseBooster(speciality), settings.FormationByBoltIntroTime);
            queue.AppendHit(0, ColorBombPower.HitWithBolt(cell, info, TileKinds.None));
        }

        handler.AddAction(new ActionEndTurnCheckpoint());
        return queue;
    }

    /// <summary>Whether a tile can be turned into a booster. Tiles that count for an event cannot.</summary>
    public static bool IsTileConvertableToBooster(Tile tile) =>
        tile.Speciality == TileSpeciality.None && tile.IsNoneOf(TileState.GameEventLabel);

    /// <summary>
    /// Leaves out the booster's own cell, which gets its hit separately, and tiles with several
    /// armour layers, which are neither converted nor hit here.
    /// </summary>
    private static List<Cell> FindCellsToConvert(Grid grid, Cell specialTileCell, List<TileKinds> kinds)
    {
        List<Cell> cells = [];
        foreach (Cell cell in grid.Cells)
        {
            if (cell != specialTileCell
                && cell.IsTileKind(kinds)
                && cell.IsColorBombTargetable()
                && !cell.Tile!.HasMultipleArmorLayer()
                && cell.Tile.IsNoneOf(TileState.IgnoreColorBombTargeting))
                cells.Add(cell);
        }

        return cells;
    }

    // This one may hit a tile that the same discharge hits again.
    private static Hit<Cell> HitWithUnboundBolt(Cell cell, BoltInfo info) =>
        new(cell, DamageSource.RemoveColorTiles) { BoostInfo = info };

    /// <summary>
    /// A line breaker's direction is drawn anew for every cell, so a row breaker in the combination
    /// can also yield column breakers. Other boosters are copied as they are and use no random
    /// draw.
    /// </summary>
    private static TileAsset ChooseBooster(TileSpeciality speciality)
    {
        if (!speciality.IsLineBreaker())
            return TileMapper.GetBoosterAsset(speciality);

        return RandomSystem.Next(2) == 0 ? TileAsset.RowBreaker : TileAsset.ColumnBreaker;
    }

    private static void PutBooster(SimulationContext context, Cell cell, TileAsset asset, float introTime)
    {
        // The counter gives the new tile its id and then moves on: at 80 the booster becomes 80
        // and the next tile 81. Skipping the increment would give two tiles the same id.
        Tile booster = TileFactory.CreateTile(
            context.Grid.TilesSpawnedCount++,
            asset,
            new TileOrigin(Creator.ColorBombCombo, cell),
            TileKinds.None,
            parameters: null);
        cell.AddTile(booster);
        // The board already holds the booster; this action tells the playback of it and must
        // precede the animation on the same cell.
        context.Handler.AddAction(new ActionAddTile(cell.Coords, booster));
        context.Handler.AddAction(new ActionPlayTileAnim(cell.Coords, TileLayerViewAnims.FormationByBoltIntro, introTime));
    }
}
