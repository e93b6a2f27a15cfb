/*
 * Sorts the cells of matches into groups in the constructor and plays their removal in
 * InitialExecution. Tiles that form a booster move to its target cell, plain ones shrink, and
 * flying ones are only released here. The action changes views and not the grid's tiles. Each
 * group gives its cells back through ReleasedCoords at its own time: flying and surrounding cells
 * at once, shrinking ones when their destruction ends, converging ones at the latest when the
 * shared delay is over.
 */
using Engine.Motion;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Reactions.Handling;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>
/// Shows how matched tiles go: some come together in a booster, some are left to fly to a goal, the others shrink away.
/// </summary>
public sealed class ActionAnimateMatches : Match3ActionBase
{
    private readonly List<BoostConvergeEvent> _boostConvergeEvents;
    private readonly CoordsSet _simpleMatchCoords = new();
    private readonly CoordsSet _flyingCoords = new();
    private readonly CoordsSet _adjacentCoords = new();
    private readonly bool _inputMatches;

    /// <summary>
    /// Holds the moves of the current convergence, so that EndConvergence can finish them together.
    /// </summary>
    private readonly List<Tween> _tweeners = [];

    /// <param name="formationCoordsFilter">The cells of all tiles that come together.</param>
    /// <param name="inputMatches">Whether the player made the matches.</param>
    public ActionAnimateMatches(
        Grid grid,
        List<BoostConvergeEvent> boostConvergeEvents,
        CoordsSet formationCoordsFilter,
        IEnumerable<Match> matches,
        GoalsSystem goalsSystem,
        TileHitReactionHandler tileHitReactionHandler,
        bool inputMatches)
    {
        _boostConvergeEvents = boostConvergeEvents;
        _inputMatches = inputMatches;

        foreach (Match match in matches)
        {
            int left = goalsSystem.GetTilesLeftToFly(match.Kind);
            int leftToCollect = tileHitReactionHandler.GetTilesLeftToCollect(grid, match.Kind);
            // The larger demand sets how many tiles fly, and collecting decides the side. With 2
            // left for the goal and none to collect, a match of 4 outside boosters sends cells 3
            // and 2 and shrinks 1 and 0. With 3 and 1, it sends 0, 1 and 2.
            SplitMatch(match, formationCoordsFilter, Math.Max(left, leftToCollect), isReversed: leftToCollect < 1);
            match.GetMatchAdjacentCoords(_adjacentCoords);
        }

        AffectedCoords.UnionWith(_simpleMatchCoords);
        AffectedCoords.UnionWith(_flyingCoords);
        foreach (BoostConvergeEvent convergeEvent in boostConvergeEvents)
            AffectedCoords.UnionWith(convergeEvent.SourceCoords);

        // The array is a copy made before the surrounding cells join AffectedCoords, so the
        // condition covers the matched cells alone.
        WaitCondition = new NotFrozenWaitCondition(AffectedCoords.AsSpan().ToArray());

        // The surrounding cells are held only until the animation begins; tiles that move on them do not delay it.
        foreach (Coords coords in AffectedCoords)
            _adjacentCoords.Remove(coords);

        // By now the set has lost all matched cells. If they were still in it, InitialExecution
        // would release them with the surroundings while their tiles were still shrinking or
        // moving.
        AffectedCoords.UnionWith(_adjacentCoords);
    }

    /// <summary>Waits also while an earlier action still brings a tile to one of the cells.</summary>
    public override bool CanExecute(Grid grid, PlaySimulationActionProxy proxy) =>
        base.CanExecute(grid, proxy) && (ExecutionStarted || !IsAwaitingTiles(proxy));

    protected override string GetMembersString() =>
        $"flyingCoords={string.Join(",", _flyingCoords)} simpleMatchCoords={string.Join(",", _simpleMatchCoords)}"
        + $" boostConvergeEvents={string.Join(",", _boostConvergeEvents)} adjacentCoords={string.Join(",", _adjacentCoords)}";

    // Goals take tiles from the end of a match, collecting mechanics from its start.
    private void SplitMatch(Match match, CoordsSet formationCoordsFilter, int flyCount, bool isReversed)
    {
        int flying = 0;
        for (int i = 0; i < match.Length; i++)
        {
            Coords coords = match.GetCoords(isReversed ? match.Length - 1 - i : i);
            // Cells that go into a booster are skipped and do not use up the fly count.
            if (formationCoordsFilter.Contains(coords))
                continue;

            CoordsSet target = flying < flyCount ? _flyingCoords : _simpleMatchCoords;
            target.Add(coords);
            flying++;
        }
    }

    private bool IsAwaitingTiles(PlaySimulationActionProxy proxy)
    {
        // AffectedCoords includes the surrounding cells at this point, so a lock on one of them
        // counts too.
        foreach (Coords coords in AffectedCoords)
        {
            if (proxy.TileTickPlayer.BoardObjectFactory.AreThereFutureTargetLocks(coords, Priority))
                return true;
        }

        return false;
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // The two flags pick the settings: the first tells whether the player made the match, the
        // second whether the tiles come together or shrink.
        ConvergeBoosters(grid, proxy, proxy.Settings.GetMatchSetting(_inputMatches, true));

        TileDestroySettings settings = proxy.Settings.GetMatchSetting(_inputMatches, false);
        foreach (Coords coords in _simpleMatchCoords)
            Shrink(grid, proxy, coords, settings);

        proxy.Vibrations.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
        // Flying tiles are not hidden or animated here, so their cells are given up at once, as
        // are the surrounding ones.
        ReleasedCoords.UnionWith(_flyingCoords);
        ReleasedCoords.UnionWith(_adjacentCoords);
    }

    /// <summary>
    /// An empty cell takes part too, because its view may still be on the board. A tile that would
    /// survive the hit does not, and stays visible.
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
                // The tile on the target cell has no way to go, so it is not moved; EndConvergence
                // frees its cell.
                if (source != convergeEvent.TargetCoords && GetTakingPart(grid, source) is { } cell)
                    Converge(proxy, cell, convergeEvent, settings);
            }
        }

        // With nothing to move there is no reason to hold the cells for the full duration.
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
        // Without a view there will be no callback to free the cell, so it is freed here.
        if (proxy.TileController.GetTileViewByCoord(source) is not { } view)
        {
            ReleasedCoords.Add(source);
            return;
        }

        // Lifts the moving tile by the number of other sources, such as 4 for a booster made from
        // 5 cells. EndConverging takes this back.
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
        // Comes before the view is touched, so that an exception there cannot leave the cell held
        // and stall the actions that wait for it.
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
        // The delay and the moves have the same duration but are timed apart, so a move that has
        // not quite ended is finished here.
        foreach (Tween tween in _tweeners)
            tween.Finish();

        _tweeners.Clear();
        foreach (BoostConvergeEvent convergeEvent in _boostConvergeEvents)
            ReleasedCoords.UnionWith(convergeEvent.SourceCoords);
    }

    private void Shrink(Grid grid, PlaySimulationActionProxy proxy, Coords coords, TileDestroySettings settings)
    {
        // A tile that survives or has no view gets no animation, and so no callback; its cell must
        // be freed straight away.
        if (GetTakingPart(grid, coords) is not { } cell || proxy.TileController.GetTileViewByCoord(coords) is not { } view)
        {
            ReleasedCoords.Add(coords);
            return;
        }

        proxy.TileTickPlayer.BoardObjectFactory.CreateStaticOccupier(settings.BusyTime, coords.ToEngineVector2());
        Tween shrink = view.ShrinkScaleTo(settings.Duration, settings.TargetScale, settings.ScaleCurve);
        // The cell stays held until the destruction has been shown, and the view is hidden only
        // then.
        proxy.TileController.VisualizeTileDestruction(cell, TileLayerViewAnimParams.None, shrink, () =>
        {
            ReleasedCoords.Add(coords);
            view.Hide();
        });
    }

    /// <summary>Matched tiles that come together in a new booster.</summary>
    public readonly record struct BoostConvergeEvent(Coords TargetCoords, Coords[] SourceCoords)
    {
        public override string ToString() => $"{string.Join(",", SourceCoords)}=>{TargetCoords}";
    }
}
