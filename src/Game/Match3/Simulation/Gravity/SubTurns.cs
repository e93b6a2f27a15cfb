/*
 * Drives the board through falling, spawning, matching and reacting until nothing is left to
 * happen. RunGravitySimulation repeats RunSubTurn and carries the flags from one sub-turn to the
 * next; the board rests when all flags are clear and no hits, reactions, end tiles or targeting
 * hits are left. A move that is shown may stop earlier, as soon as there is something to play
 * back, and a later call goes on from the board as it is. StartMove has to be called for each
 * move, or the matches of the last one are counted in.
 */
using System.Text;
using Tilewind.Core.Containers;
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Diagnostics;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Settling;

namespace Tilewind.Match3.Simulation.Gravity;

/// <summary>Lets a board fall, match and react, one sub-turn after another, until it rests.</summary>
internal sealed class SubTurns(MoveRecorder recorder)
{
    /// <summary>
    /// The limit on rounds in one call; a board that hasn't come to rest by then counts as looping
    /// and throws.
    /// </summary>
    private const int MostSubTurns = M3Constants.LoopDetectorValue + 2;

    private readonly M3DebugInfoSystem _debugSystem = new();
    /// <summary>
    /// Filled anew by RoutePaths before each sub-turn and read when the tiles settle.
    /// </summary>
    private readonly RouteMap _cellsAndDirections = new();
    private readonly CoordsSet _coordsCache = new();

    /// <summary>The number of matches in the move so far.</summary>
    public int MatchesCount { get; private set; }

    public FixedSizeQueue<int> LastSettledTiles => recorder.LastSettledTiles;

    public void StartMove() => MatchesCount = 0;

    public void Clear() => _cellsAndDirections.Clear();

    /// <summary>Runs sub-turns until the board rests or, if the move is shown, until there is something to play back.</summary>
    /// <returns>False if the move is shown and nothing has been recorded; otherwise true.</returns>
    public bool RunGravitySimulation(SimulationContext context, int remainingMoves, bool tweakSpecificSpawnersOnWin, bool isAsync)
    {
        // All flags start set, so the board can't pass for resting before one sub-turn has looked
        // at it.
        SubTurnFlags flags = new(isPopped: true, isSpawned: true, isSettled: true, isMoved: true, isFrozen: true);

        for (int i = 0; i < MostSubTurns; i++)
        {
            AnnounceBonusTime(context, remainingMoves);

            // Taken from the sub-turn before: hit reactions wait until no hits are queued and
            // nothing has moved, settled, spawned, frozen or popped.
            bool allowHitReactions = !context.Queue.HasSomething && flags.AreAllClear;
            if (allowHitReactions && !context.Queue.HasEndTilesToBlow && context.ReactionHandler.IsReactionCacheEmpty())
            {
                // Targeting hits come last, when all else is done. If there are none, the pass is
                // over; otherwise the targeting is set up from the present board and goals just
                // before they are processed, and the loop goes on.
                if (!context.PopSystem.HasTargetingHits())
                    return FinishPass(isAsync);

                context.MechanicTargetingManager.Init(context.Grid, context.GoalSystem);
                context.PopSystem.ProcessTargetingHits(context);
            }

            RoutingCellSystem.RoutePaths(context.Grid, _cellsAndDirections);
            // Skipped in the first round, so that hits queued before the call keep their delay for
            // the first sub-turn.
            if (i > 0)
                context.Queue.Shift();

            bool isWaiting = RunSubTurn(context, ref flags, allowHitReactions, tweakSpecificSpawnersOnWin, isAsync);
            context.Handler.IncrementCurrentTurn();

            // Stops a shown move between settling and matching, but only if no action is pending
            // and no targeting hit is open. The matches are then found by the next call.
            if (isWaiting && isAsync && !recorder.Simulation.HasAnyPendingAction() && !context.PopSystem.HasTargetingHits())
                return true;
        }

        throw new InfiniteLoopException(DescribeLoop(context, flags));
    }

    /// <summary>Pops all matches of the board and applies the hits that are due; true when anything was hit.</summary>
    public bool CheckAndProcessNewMatches(
        SimulationContext context,
        IReadOnlyList<Coords>? preferredCoords,
        bool filterUndefinedMatch)
    {
        MatchSet? matches = SearchMatchesSystem.FindAllMatches(context.Grid);
        if (matches is not null)
        {
            // Must come before the count: a match left for later would otherwise be counted now
            // and again when it is popped.
            if (filterUndefinedMatch)
                matches.RemoveWhere(match => IsBesideUndefinedTile(context.Grid, match));

            MatchesCount += matches.Count;
        }

        // Called even without matches, because the hits that are due are applied there too.
        return context.PopSystem.ProcessNewMatches(context, matches, preferredCoords, LastSettledTiles);
    }

    /// <summary>Runs one sub-turn. Returns true if tiles have just settled: the next one looks for their matches.</summary>
    private bool RunSubTurn(
        SimulationContext context,
        ref SubTurnFlags flags,
        bool allowHitReactions,
        bool tweakSpecificSpawnersOnWin,
        bool isAsync)
    {
        _debugSystem.Clear();
        // The flags come in by reference because the out arguments write straight into the struct
        // of the loop, which reads them in its next round.
        flags.IsSettled = context.SettleTileSystem.SettleOneTurn(
            context,
            _cellsAndDirections,
            out flags.IsMoved,
            out flags.IsFrozen);
        flags.IsSpawned = context.SpawnSystem.TrySpawnNewTilesFromSpawners(
            context.Handler,
            context.ReactionHandler,
            recorder.Simulation.DefinedTileKinds,
            tweakSpecificSpawnersOnWin);

        // Matching is put off by one sub-turn if tiles have settled, none is frozen and no hit is
        // queued. The short circuit below then skips the search and just sets IsPopped.
        bool isWaiting = flags.IsSettled && !flags.IsFrozen && !context.Queue.HasSomething;
        flags.IsPopped = isWaiting || CheckAndProcessNewMatches(context, preferredCoords: null, filterUndefinedMatch: !isAsync);

        React(context, allowHitReactions);
        // End tiles are damaged only if the reactions have left nothing behind. The result
        // replaces the one from matching, so the loop goes on if something was damaged.
        if (allowHitReactions && context.ReactionHandler.IsReactionCacheEmpty())
            flags.IsPopped = context.PopSystem.DamageEndTileAndCell(context);

        return isWaiting;
    }

    private void AnnounceBonusTime(SimulationContext context, int remainingMoves)
    {
        // GoalsCompleted works as a latch: it is set along with the title, so the title is
        // recorded once. Open reactions put it off to a later sub-turn.
        if (context.InputParams.GoalsCompleted
            || !context.GoalSystem.HasCompletedGoals()
            || !context.ReactionHandler.IsReactionCacheEmpty())
            return;

        context.InputParams.GoalsCompleted = true;
        context.Handler.AddAction(new ActionBonusTimeTitle(remainingMoves));
    }

    private bool FinishPass(bool isAsync)
    {
        // A shown move reports whether there is anything to play back. Otherwise the empty turns
        // at the end are cut off and the answer is true.
        if (isAsync)
            return recorder.Simulation.IsNotEmpty;

        recorder.Simulation.RemoveLastEmptyTurnsFromLogicalActions();
        return true;
    }

    private void React(SimulationContext context, bool allowHitReactions)
    {
        context.ReactionHandler.HandleScheduledReactions(context, allowHitReactions);
        context.ReactionHandler.HandleDelayedReactions(context, recorder.CurrentTurn);
        context.ReactionHandler.HandleIceBar(context);
        context.ReactionHandler.HandleMetalBar(context);

        // Cells made busy by the reactions are handed to the queue, then the list is emptied so
        // that the next sub-turn doesn't add them again.
        foreach (Cell cell in context.ReactionHandler.NewBusyCells)
            context.Queue.AddBusyCell(cell);

        context.ReactionHandler.NewBusyCells.Clear();
    }

    // The match may grow once the tile has its colour.
    private bool IsBesideUndefinedTile(Grid grid, Match match)
    {
        // The set is reused for each match, so what the last one left has to go first.
        _coordsCache.Clear();
        match.GetMatchAdjacentCoords(_coordsCache);

        foreach (Coords coords in _coordsCache)
        {
            // A neighbour without a cell or without a tile doesn't fit the pattern and so doesn't
            // hold the match back.
            if (grid.GetCell(coords) is { Tile.Kind: TileKinds.Undefined })
                return true;
        }

        return false;
    }

    private string DescribeLoop(SimulationContext context, in SubTurnFlags flags) => new StringBuilder()
        .Append($"[GravitySystem] Looped in RunGravitySimulation:\n{context.Grid}\n{context.Queue.ToConsole()}")
        .Append($"\nIs Tile Moved {flags.IsMoved}")
        .Append($"\nIs Tile Frozen {flags.IsFrozen}")
        .Append($"\nIs Tile Settled {flags.IsSettled}")
        .Append($"\nIs New Tile Spawned {flags.IsSpawned}")
        .Append($"\nIs Tile Popped {flags.IsPopped}\n")
        .ToString();

    /// <summary>Records what happened in the last sub-turn. The board is at rest when no flag is set.</summary>
    private struct SubTurnFlags(bool isPopped, bool isSpawned, bool isSettled, bool isMoved, bool isFrozen)
    {
        /// <summary>
        /// These are fields because a property can't be passed as an out argument.
        /// </summary>
        public bool IsPopped = isPopped;
        public bool IsSpawned = isSpawned;
        public bool IsSettled = isSettled;
        public bool IsMoved = isMoved;
        public bool IsFrozen = isFrozen;

        public readonly bool AreAllClear => !IsPopped && !IsSpawned && !IsSettled && !IsMoved && !IsFrozen;
    }
}
