/*
 * Wires the pop, goal, reaction, spawn, settle and targeting systems around one grid and acts as
 * their root handler, so that tests can strike tiles without playing a move. Hit asks a tile
 * directly for its answer, Apply and Pop go through the pop system, and React runs the reactions
 * that follow. What the systems report lands in Actions, Moves and Targets, which are not cleared
 * between calls. Every call works on the same context, so grid, goals and queue carry over from
 * one to the next.
 */
using Tilewind.Core.Containers;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Hits.Popping;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Reactions.Handling;
using Tilewind.Match3.Simulation.Settling;
using Tilewind.Match3.Simulation.Spawning;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Tests.Match3.Simulation;

/// <summary>A fixture that hits single tiles and records the results.</summary>
internal sealed class HitStage : IRootSimulationHandler
{
    /// <summary>
    /// Goals and Reactions can be used here because property initialisers run before the
    /// constructor body. Without settings, default ones are used.
    /// </summary>
    public HitStage(Grid grid, M3Settings? settings = null)
    {
        Grid = grid;
        M3SpawnSystem spawnSystem = new(Goals);
        SettleTilesSystem settleTilesSystem = new();
        MechanicTargetingManager targeting = new();
        targeting.Init(grid, Goals);
        PopSystem popSystem = new();
        popSystem.Init();
        // One queue fills both queue properties of the context, so a hit added through Queue is
        // also found through CellsToDamageQueue.
        Queue queue = new();
        Context = new SimulationContext
        {
            Grid = grid,
            InputParams = new SimulationInputParams { Settings = settings ?? new M3Settings(), UsedKinds = [TileKinds.Green] },
            Handler = this,
            GoalSystem = Goals,
            PopSystem = popSystem,
            ReactionHandler = Reactions,
            SpawnSystem = spawnSystem,
            SettleTileSystem = settleTilesSystem,
            MechanicTargetingManager = targeting,
            Queue = queue,
            CellsToDamageQueue = queue,
        };
    }

    public Grid Grid { get; }

    public GoalsSystem Goals { get; } = new();

    public TileHitReactionHandler Reactions { get; } = new();

    public SimulationContext Context { get; }

    public List<Match3ActionBase> Actions { get; } = [];

    /// <summary>Where tiles went, for those that move by themselves.</summary>
    public List<string> Moves { get; } = [];

    /// <summary>The cells that flights were sent to.</summary>
    public List<Coords> Targets { get; } = [];

    /// <summary>The kinds of the recorded actions, in their order.</summary>
    public string ActionNames => string.Join(" ", Actions.Select(action => action.GetType().Name));

    /// <summary>Whether the tile that covers the cell handles the hit by itself.</summary>
    public bool Hit(Coords coords, DamageSource source, TileKinds sourceKind = TileKinds.None)
    {
        // A tile larger than a cell is held by its main cell, so the hit goes there together with
        // the offset of the struck cell. The cell must exist and be covered by a tile, or this
        // throws.
        Cell cell = Grid.GetCell(coords)!;
        Cell mainCell = cell.GetMainCellReference(out Coords offset);
        Hit<Cell> hit = new(cell, source) { SourceKind = sourceKind };
        HitContext context = new(mainCell, cell, offset, hit, hit.GetHitParams());
        bool isHandled = mainCell.Tile!.TryApplyAdjacentDamage(Context, context);
        // The tile may write its answer into the context, such as the offset and skin of a squid,
        // so the context is kept for the test to read.
        LastHit = context;
        return isHandled;
    }

    public HitContext? LastHit { get; private set; }

    /// <summary>
    /// Moves on only through IncrementCurrentTurn; React takes a turn of its own and does not read
    /// this one.
    /// </summary>
    public int CurrentTurn { get; private set; }

    public void IncrementCurrentTurn(int steps) => CurrentTurn += steps;

    /// <summary>
    /// The delay is dropped, so Actions follows the order of the calls and not the time at which
    /// the actions would play.
    /// </summary>
    public void AddActionWithDelay(Match3ActionBase action, int delay) => AddAction(action);

    public void AddAction(Match3ActionBase action) => Actions.Add(action);

    public void OnTileKindDefined(int tileId, TileKinds kind)
    {
    }

    public void HandleMovementAction(Tile tile, Coords coords) => Moves.Add($"{tile.Id} {coords}");

    public void FinalHandleMovementAction(Tile tile, Coords coords)
    {
    }

    public void DeferredTargetSelected(int uniqueId, Cell targetCell) => Targets.Add(targetCell.Coords);

    /// <summary>
    /// Gives a text such as "[0,0] [1,0] [2,0] 0 False", which tests compare as a whole; the wait
    /// parameters are left out of it.
    /// </summary>
    public void HandleGondolaMovementAction(GondolaStep step, HitWaitParams? hitWaitParams) =>
        Moves.Add($"{step.Start} {step.Target} {step.Goal} {step.Orientation} {step.IsGoalCollected}");

    /// <summary>
    /// Only builds the hit. It has no effect until Apply queues it.
    /// </summary>
    public static Hit<Cell> HitOn(Cell? cell, DamageSource source, int uid = -1, int distance = 0, IBoostInfo? boost = null) =>
        new(cell, source) { HitSourceUid = uid, HitDistance = distance, BoostInfo = boost };

    /// <summary>Lets hits land together.</summary>
    public void Apply(params Hit[] hits)
    {
        // All hits are queued under the same 0 before any damage is applied, so one pass resolves
        // them together.
        foreach (Hit hit in hits)
            Context.Queue.AppendHit(0, hit);

        Context.PopSystem.ApplyDamageToCells(Context);
    }

    /// <summary>Pops matches as a sub-turn does.</summary>
    public void Pop(MatchSet matches) => Context.PopSystem.ProcessNewMatches(
        Context,
        matches,
        preferredCoords: null,
        new FixedSizeQueue<int>(50));

    /// <summary>Lets the mechanics react as at the end of a sub-turn.</summary>
    public void React(int turn = 0, bool allowHitReactions = false)
    {
        // Scheduled reactions run before delayed ones. The turn matters to the delayed ones alone,
        // and allowHitReactions to the scheduled ones alone.
        Reactions.HandleScheduledReactions(Context, allowHitReactions);
        Reactions.HandleDelayedReactions(Context, turn);
    }
}
