/*
 * Plays the visual end of one destroyed tile and keeps its space occupied for other board objects
 * meanwhile. The constructor records the cell and the tile id and builds the wait condition;
 * InitialExecution then gives up the claim on the cell, checks that there is still something to
 * show, and takes one of two routes. A simple tile gets a shrink tween, while any other goes
 * through BlockCells, which chooses occupiers by speciality. Both routes end in
 * VisualizeTileDestruction.
 */
using Engine.Motion;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>Shows how a tile goes that a hit has killed; the tile itself is taken off the board afterwards.</summary>
public sealed class ActionVisualizeTileDestroy : Match3ActionBase
{
    private readonly Coords _target;
    private readonly HitWaitParams? _hitWaitParams;
    private readonly int _tileId;

    /// <summary>Creates the action. With a null tile it has no cells and does nothing.</summary>
    public ActionVisualizeTileDestroy(Coords target, Tile? tile, HitWaitParams? hitWaitParams = null)
    {
        // Leaving early keeps AffectedCoords empty and _target at its default, so no cell is
        // claimed for a tile that doesn't exist.
        if (tile is null)
            return;

        _target = target;
        _hitWaitParams = hitWaitParams;
        _tileId = tile.Id;
        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams, _tileId, target);
        AffectedCoords.Add(target);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // The cell is free at once, while the destruction plays on.
        ReleaseAllCoords();

        // With a null tile _target is only a default value, so the count is tested before it is
        // used to look up a cell.
        if (AffectedCoords.Count == 0
            || grid.GetCell(_target) is not { Tile: { } tile } cell
            || proxy.GoalsSystem.IsTileShouldSkipDestroyAnim(_tileId)
            || proxy.TileController.GetTileViewByCoord(_target, allowLogError: false) is not { } view)
            return;

        TileLayerViewAnimParams parameters = _hitWaitParams?.DamageSource.ToAnimParams() ?? TileLayerViewAnimParams.None;
        if (!tile.IsSimple())
        {
            BlockCells(proxy, view.Coords, tile);
            proxy.TileController.VisualizeTileDestruction(cell, parameters);
            return;
        }

        TileDestroySettings settings = proxy.Settings.TileDestroyByBooster;
        proxy.TileTickPlayer.BoardObjectFactory.CreateStaticOccupier(settings.BusyTime, _target.ToEngineVector2());
        // The tween starts here and is handed on together with view.Hide, which is passed as a
        // callback and not called at this point.
        Tween shrink = view.ShrinkScaleTo(settings.Duration, settings.TargetScale, settings.ScaleCurve);
        proxy.TileController.VisualizeTileDestruction(cell, parameters, shrink, view.Hide);
    }

    protected override string GetMembersString() => $"tileId={_tileId} coords={_target}";

    private void BlockCells(PlaySimulationActionProxy proxy, Coords viewCoords, Tile tile)
    {
        IBoardObjectFactory factory = proxy.TileTickPlayer.BoardObjectFactory;
        M3Settings settings = proxy.Settings;
        // Sizes count cells, so one less gives the inclusive far corner: a view at (2,3) with size
        // 2 by 2 ends at (3,4). A size of zero is raised to 1, which makes both corners the same
        // cell.
        Coords last = viewCoords + new Coords(
            Math.Max(tile.GetParam(TileParamEnum.SizeX), 1) - 1,
            Math.Max(tile.GetParam(TileParamEnum.SizeY), 1) - 1);

        switch (tile.Speciality)
        {
            case TileSpeciality.Monkey:
                factory.CreateStaticOccupier(settings.MonkeyDestroyBusyTime, viewCoords.ToEngineVector2());
                break;
            case TileSpeciality.GoldenScarab:
                factory.CreateStaticOccupier(settings.GoldenScarabDestroyBusyTime, viewCoords.ToEngineVector2());
                break;
            case TileSpeciality.Toad:
                factory.CreateOccupiersOver(settings.ToadDestroyBusyTime, viewCoords, last);
                break;
            case TileSpeciality.SlotMachine:
                factory.CreateOccupiersOver(settings.SlotMachineDestroyBusyTime, viewCoords, last);
                break;
            // Shares the Monkey's busy time, but covers the whole rectangle instead of one cell.
            case TileSpeciality.BigMonkey:
                factory.CreateOccupiersOver(settings.MonkeyDestroyBusyTime, viewCoords, last);
                break;
            // Other specialities get the same time and the same target cell as a simple tile,
            // whatever their size.
            default:
                factory.CreateStaticOccupier(settings.TileDestroyByBooster.BusyTime, _target.ToEngineVector2());
                break;
        }
    }
}
