/*
 * Plays a match on the screen and hands its cells back through ReleasedCoords. InitialExecution
 * first sends the source tiles of booster merges towards their target, then shrinks the tiles of
 * simple matches, and releases the flying and adjacent cells at once. Converge and Shrink both put
 * a static occupier on the cell and pass a tween to VisualizeTileDestruction, with a callback that
 * releases the cell and hides the view. EndConvergence closes the merges as a group.
 */
using Engine.Motion;
using Tilewind.App.Logging;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Simulation.Actions;

public sealed partial class ActionAnimateMatches
{
    /// <summary>
    /// Tweens of the running convergence, kept so that EndConvergence can finish them together.
    /// </summary>
    private readonly List<Tween> _tweeners = [];

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        ConvergeBoosters(grid, proxy, proxy.Settings.GetMatchSetting(_inputMatches, true));

        TileDestroySettings settings = proxy.Settings.GetMatchSetting(_inputMatches, false);
        foreach (Coords coords in _simpleMatchCoords)
            Shrink(grid, proxy, coords, settings);

        proxy.Vibrations.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
        ReleasedCoords.UnionWith(_flyingCoords);
        ReleasedCoords.UnionWith(_adjacentCoords);
    }

    /// <summary>
    /// Gives the cell if it has no tile or its tile would die from a hit; null means off the grid
    /// or a tile that survives and so must not be animated away.
    /// </summary>
    private static Cell? GetTakingPart(Grid grid, Coords coords) =>
        grid.TryGetCell(coords, out Cell? cell) && (!cell.HasTile() || MatchHelper.WillTileDieIfHit(cell.Tile)) ? cell : null;

    private void ConvergeBoosters(Grid grid, PlaySimulationActionProxy proxy, TileDestroySettings settings)
    {
        _tweeners.Clear();
        foreach (BoostConvergeEvent convergeEvent in _boostConvergeEvents)
        {
            foreach (Coords source in convergeEvent.SourceCoords)
            {
                // A target listed among its own sources has nowhere to fly. It and the sources
                // that take no part are released by EndConvergence.
                if (source != convergeEvent.TargetCoords && GetTakingPart(grid, source) is { } cell)
                    Converge(proxy, cell, convergeEvent, settings);
            }
        }

        // Without a tween there is nothing to wait for, so the cells are freed in this call
        // instead of after Duration.
        if (_tweeners.Count == 0)
            EndConvergence();
        else
            Tweens.Delay(settings.Duration, EndConvergence);
    }

    private void Converge(
        PlaySimulationActionProxy proxy,
        Cell cell,
        BoostConvergeEvent convergeEvent,
        TileDestroySettings settings)
    {
        Coords source = cell.Coords;
        if (proxy.TileController.GetTileViewByCoord(source) is not { } view)
        {
            // No tween starts without a view, so no callback would release this cell later.
            ReleasedCoords.Add(source);
            return;
        }

        // With 5 sources the order goes up by 4; EndConverging calls RemoveFromSortOrder as the
        // counterpart.
        view.AddToSortOrder(convergeEvent.SourceCoords.Length - 1);
        proxy.TileTickPlayer.BoardObjectFactory.CreateStaticOccupier(settings.BusyTime, source.ToEngineVector2());
        Tween tween = view.TweenLocalPosition(
            source,
            convergeEvent.TargetCoords,
            settings.Duration,
            path: null,
            settings.MergeCurve,
            callback: null);

        _tweeners.Add(tween);
        proxy.TileController.VisualizeTileDestruction(
            cell,
            TileLayerViewAnimParams.SkipDestroy,
            tween,
            () => EndConverging(view, source));
    }

    private void EndConverging(ITileView view, Coords source)
    {
        // Released before the view is touched, so that an exception there is only logged and can't
        // keep the cell held.
        ReleasedCoords.Add(source);
        try
        {
            view.RemoveFromSortOrder();
            view.Hide();
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, $"Exception: {failure.Message}Stack: {failure.StackTrace}");
        }
    }

    // Also frees the cells whose tiles stayed where they were.
    private void EndConvergence()
    {
        foreach (Tween tween in _tweeners)
            tween.Finish();

        _tweeners.Clear();
        foreach (BoostConvergeEvent convergeEvent in _boostConvergeEvents)
            ReleasedCoords.UnionWith(convergeEvent.SourceCoords);
    }

    private void Shrink(Grid grid, PlaySimulationActionProxy proxy, Coords coords, TileDestroySettings settings)
    {
        // A surviving tile or a missing view has nothing to play, so the cell is released at once
        // and gets no occupier.
        if (GetTakingPart(grid, coords) is not { } cell || proxy.TileController.GetTileViewByCoord(coords) is not { } view)
        {
            ReleasedCoords.Add(coords);
            return;
        }

        proxy.TileTickPlayer.BoardObjectFactory.CreateStaticOccupier(settings.BusyTime, coords.ToEngineVector2());
        Tween shrink = view.ShrinkScaleTo(settings.Duration, settings.TargetScale, settings.ScaleCurve);
        proxy.TileController.VisualizeTileDestruction(cell, TileLayerViewAnimParams.None, shrink, () =>
        {
            ReleasedCoords.Add(coords);
            view.Hide();
        });
    }
}
