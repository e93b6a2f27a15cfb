using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

/// <summary>Queues the reactions of mechanics to hits and deaths, and runs them when the simulation asks.</summary>
public sealed class TileHitReactionHandler
{
    private const int UsualReactions = 8;

    private readonly List<TileReactRecord> _dieReactionsCache = new(UsualReactions);
    private readonly List<TileReactRecord> _adjacentHitReactionsCache = new(UsualReactions);

    private readonly List<GoalTypeTagPair> _tempGoals = new(5);
    private readonly ProducedTiles _producedTiles = new();

    // The states of the tiles that spawned others in this step.
    private TileState _spawnedTilesOnCurrentStep;

    /// <summary>Cells that a reaction made busy, until the simulation takes them over.</summary>
    public List<Cell> NewBusyCells { get; } = [];

    /// <summary>Whether a collected tile flies off itself, so that nothing is left on its cell to destroy.</summary>
    public static bool ShouldTileSkipDestroyAnimOnGoalCollect(TileSpeciality speciality, DamageSource damageSource) =>
        speciality is TileSpeciality.DropItem or TileSpeciality.Propeller || damageSource == DamageSource.PropellerCombo;

    /// <summary>Gives a tile that dies without a colour one of the level's colours.</summary>
    public static void DefineTileKindOnDie(SimulationContext context, Cell cell, Tile tile)
    {
        tile.SetKind(context.InputParams.UsedKinds.DeterministicRandomInSelf(), context.Grid, cell);
        context.Handler.OnTileKindDefined(tile.Id, tile.Kind);
    }

    /// <summary>Whether a produced tile may land on the cell.</summary>
    public static bool IsCellWithRegularTileOrEmpty(Cell? cell) => ProducedTiles.IsCellWithRegularTileOrEmpty(cell);

    /// <summary>Whether a TNT overlay counts tiles of that sort.</summary>
    public static bool IsTileMatchTargetType(
        TntTargetType targetType,
        TileKinds tntKind,
        TileAsset tileAsset,
        TileKinds tileKind) => CollectorTargets.IsTileMatchTargetType(targetType, tntKind, tileAsset, tileKind);

    /// <summary>How many tiles of a colour the TNT overlays, or the tuk-tuks, still wait for.</summary>
    public int GetTilesLeftToCollect(Grid grid, TileKinds tileKinds) =>
        CollectorTargets.GetTilesLeftToCollect(grid, tileKinds);

    public bool IsReactionCacheEmpty() =>
        _dieReactionsCache.Count == 0 && _adjacentHitReactionsCache.Count == 0 && _producedTiles.IsEmpty;

    /// <summary>Records a tile's death. Returns true if a TNT overlay or a tuk-tuk collects it.</summary>
    public bool RegisterTileShouldReactOnDie(SimulationContext context, in TileReactRecord dying)
    {
        bool isCollected = Collectors.NotifyCollectorsOnTileDie(context, dying);
        _dieReactionsCache.Add(dying);
        return isCollected;
    }

    public void RegisterTileShouldReactOnAdjacentHit(in TileReactRecord hit) => _adjacentHitReactionsCache.Add(hit);

    /// <summary>Lets every TNT overlay that counts such layers count one that a cell has lost.</summary>
    public void NotifyCollectorsOnCellOverlayDie(
        SimulationContext context,
        Coords coords,
        CellState cellState,
        HitWaitParams? hitWaitParams) =>
        Collectors.NotifyCollectorsOnCellOverlayDie(context, coords, cellState, hitWaitParams);

    /// <summary>How many dead tiles still wait to be counted for a goal.</summary>
    public int GetPendingGoalCollectionReactionsForGoal(GoalType goal)
    {
        int count = 0;
        foreach (TileReactRecord record in _dieReactionsCache)
        {
            if (ChooseDieReaction(record) == ReactionType.CollectGoal
                && GoalState.IsTileGridBasedGoalRelatedItem(record.Speciality, record.State, record.Kind, goal))
                count++;
        }

        return count;
    }

    /// <summary>How many more bees the hive may release.</summary>
    public int CanHitBeehive(SimulationContext context, Coords coords)
    {
        if (!context.GoalSystem.IsGoalExist(GoalType.Bee)
            || context.Grid.GetCell(coords)?.Tile?.GetParam(TileParamEnum.BeeHiveOutOfBeesFlag) == 1)
            return 0;

        int left = context.GoalSystem.GetLeftGoalCount(GoalType.Bee)
            - _producedTiles.CountPendingBees()
            - ProducedTiles.CountBees(context.Grid);
        foreach (TileReactRecord record in _dieReactionsCache)
        {
            if (record.Speciality == TileSpeciality.Bee)
                left--;
        }

        return left;
    }

    public void RemoveAllScarabs(SimulationContext context) => RetiringMechanics.RemoveAllScarabs(context);

    /// <summary>Carries out what is due in this sub-turn.</summary>
    /// <param name="allowHitReactions">Whether nothing else is pending, so that finished TNT and tuk-tuks may go off.</param>
    public void HandleScheduledReactions(SimulationContext context, bool allowHitReactions)
    {
        // Backwards: a reaction may add records, which wait for the next pass.
        for (int i = _dieReactionsCache.Count - 1; i >= 0; i--)
        {
            TileReactRecord record = _dieReactionsCache[i];
            if (context.Grid.TryGetCell(record.TileCoords, out Cell? cell) && Collectors.IsCollector(cell))
                continue;

            HandleReaction(context, ChooseDieReaction(record), record);
            _dieReactionsCache.RemoveAt(i);
        }

        if (allowHitReactions)
            HandleFinishedCollectors(context);

        for (int i = _adjacentHitReactionsCache.Count - 1; i >= 0; i--)
        {
            TileReactRecord record = _adjacentHitReactionsCache[i];
            if (record.Speciality.AdjacentHitReactionMod())
                HandleCollectGoal(context, record);

            _adjacentHitReactionsCache.RemoveAt(i);
        }

        OnAfterHandleStepEnd(context);
    }

    /// <summary>Places produced tiles, once a sub-turn and not in the first one of a simulation.</summary>
    public void HandleDelayedReactions(SimulationContext context, int currentTurn) =>
        _producedTiles.HandleDelayedReactions(context, currentTurn);

    /// <summary>Frees the cells that an ice bar held and that it no longer covers.</summary>
    public void HandleIceBar(SimulationContext context) => ShrinkingBars.FreeIceBarCells(context);

    /// <summary>Frees the cells that a metal bar held and that it no longer covers.</summary>
    public void HandleMetalBar(SimulationContext context) => ShrinkingBars.FreeMetalBarCells(context);

    public void OnAfterHandleStepEnd(SimulationContext context)
    {
        if ((_spawnedTilesOnCurrentStep & TileState.HiveMod) != 0)
            RetiringMechanics.MarkHivesOnGridOutOfBeesIfNeeded(context, _producedTiles.CountPendingBees());

        _spawnedTilesOnCurrentStep = TileState.None;
    }

    /// <summary>Records a collector that has reached its number.</summary>
    internal void RegisterFinishedCollector(in TileReactRecord finished) => _dieReactionsCache.Add(finished);

    private void HandleFinishedCollectors(SimulationContext context)
    {
        for (int i = _dieReactionsCache.Count - 1; i >= 0; i--)
        {
            TileReactRecord record = _dieReactionsCache[i];
            if (!context.Grid.TryGetCell(record.TileCoords, out Cell? cell) || !Collectors.IsCollector(cell))
                continue;

            Collectors.Finish(context, cell, record.HitWaitParams);
            _dieReactionsCache.RemoveAt(i);
        }
    }

    /// <summary>Counts a tile for its goal.</summary>
    internal void HandleCollectGoal(SimulationContext context, in TileReactRecord record)
    {
        _tempGoals.Clear();
        context.GoalSystem.ReduceGoalsOnTileDestroyIfNeeded(record.Speciality, record.State, record.Kind, _tempGoals);

        foreach (GoalTypeTagPair goal in _tempGoals)
        {
            context.Handler.AddAction(new ActionCollectGoal(
                goal,
                record.TileCoords,
                record.TileId,
                record.Skin,
                record.CoordsOffset,
                record.HitWaitParams,
                record.Kind));
        }

        if (_tempGoals.Count == 0)
            return;

        DamageSource damageSource = record.HitWaitParams?.DamageSource ?? DamageSource.None;
        if (ShouldTileSkipDestroyAnimOnGoalCollect(record.Speciality, damageSource))
            context.GoalSystem.AddTileSkipDestroyAnim(record.TileId);

        RetiringMechanics.MarkMagicHatsOnGridOutOfRabbitsIfNeeded(context);
        RetiringMechanics.MarkToadsOnGridOutOfFliesIfNeeded(context);
    }

    private static ReactionType ChooseDieReaction(in TileReactRecord record)
    {
        if (record.Speciality.ShouldSpawnTileAtRandomPositionMod())
            return ReactionType.SpawnTileAtRandomPosition;

        if (record.Speciality.ShouldSpawnSquareTiles())
            return ReactionType.SpawnSquareTiles;

        if ((record.State & TileState.AnimalMod) != 0)
            return ReactionType.CollectGoal;

        return record.Speciality == TileSpeciality.Frame || record.Speciality.NoDieReactionMod()
            ? ReactionType.None
            : ReactionType.CollectGoal;
    }

    private void HandleReaction(SimulationContext context, ReactionType reaction, in TileReactRecord record)
    {
        switch (reaction)
        {
            case ReactionType.SpawnTileAtRandomPosition:
                HandleSpawnTileAtRandomPosition(context, record);
                break;
            case ReactionType.CollectGoal:
                HandleCollectGoal(context, record);
                break;
            case ReactionType.SpawnSquareTiles:
                GrowingGround.HandleSpawnSquareTile(context, record);
                break;
            default:
                break;
        }
    }

    private void HandleSpawnTileAtRandomPosition(SimulationContext context, in TileReactRecord record)
    {
        if (record.Tile is not { } producer)
            return;

        if ((record.State & TileState.HiveMod) != 0 && CanHitBeehive(context, record.TileCoords) < 1)
            return;

        _spawnedTilesOnCurrentStep |= record.State;
        _producedTiles.HandleSpawnTileAtRandomPosition(context, record, producer);
    }
}
