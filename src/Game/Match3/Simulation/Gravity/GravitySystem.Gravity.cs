/*
 * Drives the board from one sub-turn to the next until it rests. RunGravitySimulation repeats
 * RunSubTurn, which settles and spawns tiles, pops matches and then lets reactions run, in that
 * order. SubTurnFlags carries the outcome of one sub-turn into the next, where all flags clear and
 * an empty queue open the way for hit reactions, end tiles and targeting hits. The pass ends when
 * none of these is left, or earlier for a shown move. The hit queue, the reaction handler, the
 * simulation and CurrentTurn are shared with the rest of the class.
 */
using System.Text;
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Settling;

namespace Tilewind.Match3.Simulation.Gravity;

// One pass of falling, matching and reacting.
public sealed partial class GravitySystem
{
    /// <summary>
    /// Upper bound for one call. A board that is still active after this many sub-turns is treated
    /// as an endless loop and raises an exception.
    /// </summary>
    private const int MostSubTurns = M3Constants.LoopDetectorValue + 2;

    /// <summary>
    /// Reused by IsBesideUndefinedTile to avoid a new set per match. Its content is valid only
    /// during one call.
    /// </summary>
    private readonly CoordsSet _coordsCache = new();

    /// <summary>Runs sub-turns until the board rests or, if the move is shown, until there is something to play back.</summary>
    /// <returns>False if the move is shown and nothing has been recorded; otherwise true.</returns>
    private bool RunGravitySimulation(Grid grid, int remainingMoves, bool tweakSpecificSpawnersOnWin, bool isAsync)
    {
        // All flags start set, so the first sub-turn cannot be mistaken for a board at rest before
        // anything was checked.
        SubTurnFlags flags = new(isPopped: true, isSpawned: true, isSettled: true, isMoved: true, isFrozen: true);

        for (int i = 0; i < MostSubTurns; i++)
        {
            AnnounceBonusTime(remainingMoves);

            // Reads the flags of the previous sub-turn, so it must be computed before RunSubTurn
            // overwrites them.
            bool allowHitReactions = !_queue.HasSomething && flags.AreAllClear;
            if (allowHitReactions && !_queue.HasEndTilesToBlow && _reactionHandler.IsReactionCacheEmpty())
            {
                // The board is at rest here. Targeting hits are the last thing that can set it
                // moving again, so they are released only now, and without them the pass is over.
                if (!_popSystem.HasTargetingHits())
                    return FinishPass(isAsync);

                _mechanicTargetingManager.Init(grid, _goalSystem);
                _popSystem.ProcessTargetingHits(_context);
            }

            RoutingCellSystem.RoutePaths(grid, _cellsAndDirections);
            // The first sub-turn of a call works on the queue as it stands; shifting it there
            // would move the queued hits on before they had their turn.
            if (i > 0)
                _queue.Shift();

            bool isWaiting = RunSubTurn(grid, ref flags, allowHitReactions, tweakSpecificSpawnersOnWin, isAsync);
            CurrentTurn++;

            // Lets a shown move return before the board is at rest, at a point where tiles have
            // settled and neither pending actions nor targeting hits remain.
            if (isWaiting && isAsync && !_simulation.HasAnyPendingAction() && !_popSystem.HasTargetingHits())
                return true;
        }

        throw new InfiniteLoopException(DescribeLoop(grid, flags));
    }

    /// <summary>Runs one sub-turn. Returns true if tiles have just settled: the next one looks for their matches.</summary>
    private bool RunSubTurn(
        Grid grid,
        ref SubTurnFlags flags,
        bool allowHitReactions,
        bool tweakSpecificSpawnersOnWin,
        bool isAsync)
    {
        _debugSystem.Clear();
        flags.IsSettled = _settleTileSystem.SettleOneTurn(
            _context,
            _cellsAndDirections,
            out flags.IsMoved,
            out flags.IsFrozen);
        flags.IsSpawned = _spawnSystem.TrySpawnNewTilesFromSpawners(
            this,
            _reactionHandler,
            _simulation.DefinedTileKinds,
            tweakSpecificSpawnersOnWin);

        // Tiles that have just settled with nothing queued get one sub-turn without a match
        // search. IsPopped is then set without calling CheckAndProcessNewMatches, as the || skips
        // it.
        bool isWaiting = flags.IsSettled && !flags.IsFrozen && !_queue.HasSomething;
        flags.IsPopped = isWaiting || CheckAndProcessNewMatches(grid, preferredCoords: null, filterUndefinedMatch: !isAsync);

        React(allowHitReactions);
        // End tiles wait until the board was at rest and the reactions above have left nothing in
        // the cache.
        if (allowHitReactions && _reactionHandler.IsReactionCacheEmpty())
            flags.IsPopped = _popSystem.DamageEndTileAndCell(_context);

        return isWaiting;
    }

    /// <summary>
    /// GoalsCompleted serves as a latch: once it is set, later sub-turns return at once and the
    /// title is not added again.
    /// </summary>
    private void AnnounceBonusTime(int remainingMoves)
    {
        if (_inputParams.GoalsCompleted || !_goalSystem.HasCompletedGoals() || !_reactionHandler.IsReactionCacheEmpty())
            return;

        _inputParams.GoalsCompleted = true;
        AddAction(new ActionBonusTimeTitle(remainingMoves));
    }

    private bool FinishPass(bool isAsync)
    {
        if (isAsync)
            return _simulation.IsNotEmpty;

        // Empty turns at the end are trimmed only when the move is not shown.
        _simulation.RemoveLastEmptyTurnsFromLogicalActions();
        return true;
    }

    private void React(bool allowHitReactions)
    {
        _reactionHandler.HandleScheduledReactions(_context, allowHitReactions);
        _reactionHandler.HandleDelayedReactions(_context, CurrentTurn);
        _reactionHandler.HandleIceBar(_context);
        _reactionHandler.HandleMetalBar(_context);

        // Cells that the reactions made busy are handed to the queue, and the list is then cleared
        // so that the next sub-turn does not add them again.
        foreach (Cell cell in _reactionHandler.NewBusyCells)
            _queue.AddBusyCell(cell);

        _reactionHandler.NewBusyCells.Clear();
    }

    /// <summary>Pops all matches of the board and applies the hits that are due; true when anything was hit.</summary>
    private bool CheckAndProcessNewMatches(Grid grid, IReadOnlyList<Coords>? preferredCoords, bool filterUndefinedMatch)
    {
        MatchSet? matches = SearchMatchesSystem.FindAllMatches(grid);
        if (matches is not null)
        {
            // Drops matches next to a tile of undefined kind; the caller asks for this only when
            // the move is not shown. It runs before the count below, so dropped matches are not
            // counted.
            if (filterUndefinedMatch)
                matches.RemoveWhere(match => IsBesideUndefinedTile(grid, match));

            _matchesCount += matches.Count;
        }

        // Called even when matches is null, since hits that are due have to be applied without a
        // match too.
        return _popSystem.ProcessNewMatches(_context, matches, preferredCoords, _lastSettledCoordinatesQueue);
    }

    // The match may grow once the tile has its colour.
    private bool IsBesideUndefinedTile(Grid grid, Match match)
    {
        _coordsCache.Clear();
        match.GetMatchAdjacentCoords(_coordsCache);

        foreach (Coords coords in _coordsCache)
        {
            // A missing cell or an empty one does not fit the pattern and so does not hold the
            // match back.
            if (grid.GetCell(coords) is { Tile.Kind: TileKinds.Undefined })
                return true;
        }

        return false;
    }

    private string DescribeLoop(Grid grid, in SubTurnFlags flags) => new StringBuilder()
        .Append($"[GravitySystem] Looped in RunGravitySimulation:\n{grid}\n{_queue.ToConsole()}")
        .Append($"\nIs Tile Moved {flags.IsMoved}")
        .Append($"\nIs Tile Frozen {flags.IsFrozen}")
        .Append($"\nIs Tile Settled {flags.IsSettled}")
        .Append($"\nIs New Tile Spawned {flags.IsSpawned}")
        .Append($"\nIs Tile Popped {flags.IsPopped}\n")
        .ToString();

    /// <summary>Records what happened in the last sub-turn. The board is at rest when no flag is set.</summary>
    private struct SubTurnFlags(bool isPopped, bool isSpawned, bool isSettled, bool isMoved, bool isFrozen)
    {
        public bool IsPopped = isPopped;
        public bool IsSpawned = isSpawned;
        public bool IsSettled = isSettled;
        public bool IsMoved = isMoved;
        public bool IsFrozen = isFrozen;

        public readonly bool AreAllClear => !IsPopped && !IsSpawned && !IsSettled && !IsMoved && !IsFrozen;
    }
}
