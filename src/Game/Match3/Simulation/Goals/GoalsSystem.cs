using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Snapshots;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Settling;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Meta.Races;

namespace Tilewind.Match3.Simulation.Goals;

/// <summary>Keeps count of what is left of the level's goals.</summary>
/// <remarks>A simulated move changes the live counts; no one else writes them while it runs.</remarks>
public sealed class GoalsSystem : IContextInitializable
{
    private readonly List<int> _tilesSkipDestroyAnim = new(10);

    private GoalState? _goalsProgressLeft;
    private GoalState? _originalGoals;
    private GoalState? _dynamicGoals;
    private ILevel? _level;

    private readonly RouteMap _cachedPath = new();

    // The open goals, copied before a loop that reduces them.
    private readonly List<GoalType> _cachedGoals = new(3);

    public GoalState GoalProgressLeft => _goalsProgressLeft ??= new GoalState();

    /// <summary>The goals with which the level started.</summary>
    public GoalState OriginalGoals => _originalGoals ??= new GoalState();

    public IEnumerable<GoalType> OriginalGoalTypes => OriginalGoals.ToDictionary().Keys;

    /// <summary>Whether the simulation has won the level, which the player may not have seen yet.</summary>
    public bool IsLevelWon { get; private set; }

    /// <summary>The score for the success screen.</summary>
    public int AccumulativeNonLimitedScore { get; set; }

    internal IEventDispatcher? EventDispatcher { get; set; }

    public IRaceEventMatch3Manager? RaceEventMatch3Manager { get; internal set; }

    /// <summary>The timed events that earn score from this level.</summary>
    internal GameEventMatch3ManagersCollection? ManagersCollection { get; set; }

    /// <summary>The progress made towards each goal.</summary>
    public GoalState ProgressAchieved => OriginalGoals - GoalProgressLeft;

    /// <summary>The remaining amount of the level's initial goals, summed up.</summary>
    public int NumberOfOverAllGoalsLeft
    {
        get
        {
            int left = 0;
            foreach (GoalType goal in GoalTypeExtensions.GetAllSingularGoals())
            {
                if (GetOriginalGoalCount(goal) != 0)
                    left += GetLeftGoalCount(goal);
            }

            return left;
        }
    }

    public void InitializeByContext(IContext context)
    {
        _cachedGoals.Clear();
        _tilesSkipDestroyAnim.Clear();
        EventDispatcher = context.Resolve<IEventDispatcher>(allowNull: true);
        RaceEventMatch3Manager = context.Resolve<IRaceEventMatch3Manager>(allowNull: true);
        ManagersCollection = context.Resolve<GameEventMatch3ManagersCollection>(allowNull: true);
    }

    public void ResetDefaults()
    {
        _goalsProgressLeft = null;
        _originalGoals = null;
        _dynamicGoals = null;
    }

    public void RefreshForLevel(ILevel level)
    {
        _level = level;
        _originalGoals = level.Goals;
        _goalsProgressLeft = level.Goals.Clone();
        _dynamicGoals = new GoalState();
        AccumulativeNonLimitedScore = 0;
        IsLevelWon = false;
    }

    public void ResetOnRetry(ILevel level) => RefreshForLevel(level);

    public void ResetGoalsProgressLeft() => _goalsProgressLeft = OriginalGoals.Clone();

    /// <summary>Returns a copy for a trial move, which credits no event or race and announces nothing.</summary>
    public GoalsSystem Clone()
    {
        GoalsSystem copy = new();
        if (_level is not null)
            copy.RefreshForLevel(_level);

        copy._goalsProgressLeft = GoalProgressLeft.Clone();
        copy._originalGoals = OriginalGoals.Clone();
        return copy;
    }

    public void StartNewTurn() => _tilesSkipDestroyAnim.Clear();

    public void OnLevelWin() => IsLevelWon = true;

    /// <summary>Tells the level, in the next frame, what is left of its goals.</summary>
    public void OnEndTurn()
    {
        if (EventDispatcher is null)
            return;

        EndTurnEvent message = EventDispatcher.GetMessage<EndTurnEvent>();
        message.Set(GoalProgressLeft);
        EventDispatcher.TriggerEventNextFrame(message);
    }

    /// <summary>Remembers a tile that flies to the goal panel instead of being destroyed on its cell.</summary>
    public void AddTileSkipDestroyAnim(int tileId) => _tilesSkipDestroyAnim.Add(tileId);

    public bool IsTileShouldSkipDestroyAnim(int tileId) => _tilesSkipDestroyAnim.Contains(tileId);

    public GoalsSystemDto ToDto() => new()
    {
        goalsProgressLeft = _goalsProgressLeft?.ToDto(),
        originalGoals = _originalGoals?.ToDto(),
    };

    public void FromDto(GoalsSystemDto dto)
    {
        GoalProgressLeft.FromDto(dto.goalsProgressLeft);
        OriginalGoals.FromDto(dto.originalGoals);
    }

    public string RemainingGoalsString() => GoalProgressLeft.ToString();

    public override string ToString() => $" OriginalGoals: {_originalGoals} GoalsLeft: {_goalsProgressLeft}";

    /// <summary>Lists the cells that matter for the goals that are left.</summary>
    public void CalculateGoalRelatedCoords(Grid grid, CoordsSet coords)
    {
        coords.Clear();
        (int tntColors, int tukTukColors) = FindCollectedColors(grid);

        foreach (Cell cell in grid.Cells)
        {
            foreach ((GoalType goal, int _) in GoalProgressLeft)
            {
                if (GoalState.IsCellContainsGridBasedGoalRelatedItem(cell, goal))
                    AddGoalItem(grid, cell, goal, coords);
                else if (IsServing(cell, goal, tntColors, tukTukColors))
                    AddWithReferences(cell, coords);
            }

            if (cell.Tile is { } tile && tile.IsAnyOf(TileState.SkunkMod))
                coords.Add(cell.Coords);
        }
    }

    // Tiles that are no goal themselves, but bring one closer.
    private static bool IsServing(Cell cell, GoalType goal, int tntColors, int tukTukColors) => goal switch
    {
        GoalType.Animal => cell.Tile is { Speciality: TileSpeciality.Frame },
        GoalType.Tnt => IsAmong(cell.Tile, tntColors),
        GoalType.TukTuk => IsAmong(cell.Tile, tukTukColors),
        _ => false,
    };

    private static bool IsAmong(Tile? tile, int colors) => tile is not null && (tile.Kind.ToBit() & colors) != 0;

    private static void AddWithReferences(Cell cell, CoordsSet coords)
    {
        coords.Add(cell.Coords);
        foreach (Cell covered in cell.ReferencedCells)
            coords.Add(covered.Coords);
    }

    private (int TntColors, int TukTukColors) FindCollectedColors(Grid grid)
    {
        int tntColors = 0;
        int tukTukColors = 0;
        if (!IsGoalExist(GoalType.Tnt) && !IsGoalExist(GoalType.TukTuk))
            return default;

        foreach (Cell cell in grid.Cells)
        {
            if (cell.IsAnyOf(CellState.Tnt) && cell.TntCount >= 1)
                tntColors |= cell.TntKind.ToBit();

            if (cell.GetMainCellReference(out _).Tile is { Speciality: TileSpeciality.TukTuk } tukTuk)
                tukTukColors |= ((TileKinds)tukTuk.GetParam(TileParamEnum.TukTukColor)).ToBit();
        }

        return (tntColors, tukTukColors);
    }

    // A drop item is brought down by clearing the cells below it.
    private void AddGoalItem(Grid grid, Cell cell, GoalType goal, CoordsSet coords)
    {
        if (goal == GoalType.DropItems)
            RoutingCellSystem.CollectCoordsInCellPath(grid, cell, coords, _cachedPath);
        else
            AddWithReferences(cell, coords);
    }

    /// <summary>Decrements a goal. Returns false if the level does not have it or it is complete.</summary>
    public bool TryReduceGoalIfNeeded(GoalType goal)
    {
        if (!IsGoalExist(goal))
            return false;

        GoalProgressLeft.Reduce(goal, 1);
        return true;
    }

    public bool TryIncreaseGoalIfNeeded(GoalType goal)
    {
        if (!IsGoalExist(goal))
            return false;

        GoalProgressLeft.Reduce(goal, -1);
        return true;
    }

    /// <summary>Adds one to a goal, which becomes a goal of the level if it was none.</summary>
    public void TryAddGoalIfNeeded(GoalType goal)
    {
        _dynamicGoals ??= new GoalState();
        AddOne(GoalProgressLeft, goal);
        AddOne(_dynamicGoals, goal);
    }

    public void RemoveRemainingGoalsExceptScore() => GoalProgressLeft.RemoveGoalsExceptScore();

    /// <summary>Counts a tile that is collected for every goal it belongs to, and lists them.</summary>
    public void ReduceGoalsOnTileDestroyIfNeeded(
        TileSpeciality speciality,
        TileState state,
        TileKinds kind,
        List<GoalTypeTagPair> affectedGoals)
    {
        ListGoalsLeft();
        foreach (GoalType goal in _cachedGoals)
        {
            if (GoalState.IsTileGridBasedGoalRelatedItem(speciality, state, kind, goal) && TryReduceGoalIfNeeded(goal))
                affectedGoals.Add(new GoalTypeTagPair(goal));
        }

        CreditGameEvents(speciality, kind, affectedGoals);
    }

    /// <summary>Counts a layer that a tile loses for the first goal it belongs to.</summary>
    public GoalType ReduceGoalOnModRemoveIfNeeded(TileState mod)
    {
        if (mod == TileState.None)
            return GoalType.None;

        ListGoalsLeft();
        foreach (GoalType goal in _cachedGoals)
        {
            if (!GoalState.IsModStateRelatedToGoal(mod, goal) || !TryReduceGoalIfNeeded(goal))
                continue;

            CreditLabel(mod);
            return goal;
        }

        return GoalType.None;
    }

    /// <summary>Counts a cell that is about to lose its ivy, or the last layer of its ground.</summary>
    public GoalType ReduceGoalOnCellBackgroundDamageIfNeeded(Cell cell, bool isIvyHit)
    {
        if (isIvyHit)
            return ReduceGoalOfCell(cell, CellState.Ivy, GoalType.Ivy);

        if (cell.BackgroundCount != 1)
            return GoalType.None;

        GoalType goal = ReduceGoalOfCell(cell, CellState.BackOne, GoalType.Backgrounds);
        return goal != GoalType.None ? goal : ReduceGoalOfCell(cell, CellState.Petal, GoalType.Petal);
    }

    private static void AddOne(GoalState goals, GoalType goal)
    {
        goals.AddNewGoal(goal, 0);
        goals.Reduce(goal, -1);
    }

    private GoalType ReduceGoalOfCell(Cell cell, CellState state, GoalType goal) =>
        cell.IsAnyOf(state) && TryReduceGoalIfNeeded(goal) ? goal : GoalType.None;

    private void ListGoalsLeft()
    {
        _cachedGoals.Clear();
        foreach ((GoalType goal, int count) in GoalProgressLeft)
        {
            if (count >= 1)
                _cachedGoals.Add(goal);
        }
    }

    /// <summary>How many tiles of a colour may still fly off the board to where they count.</summary>
    public int GetTilesLeftToFly(TileKinds kind) =>
        AreBeingCollectedByGameEvent(kind) ? int.MaxValue : GetLeftGoalCount(kind.ToGoalType());

    public bool AreBeingCollectedByGameEvent(TileKinds kind)
    {
        if (ManagersCollection is null)
            return false;

        foreach (IGameEventMatch3Manager manager in ManagersCollection)
        {
            if (IsCollecting(manager)
                && manager is IMilestoneEventMatch3Manager { MilestoneTarget: var target }
                && target.IsGoalColorTile()
                && target.ToTileKind() == kind)
                return true;
        }

        return false;
    }

    private static bool IsActive(IGameEventMatch3Manager manager) =>
        manager.ActiveGameEvent is { Status: GameEventStatus.Active };

    private static bool IsCollecting(IGameEventMatch3Manager manager) =>
        IsActive(manager) && manager.GetGameplayType() == GameEventGameplayType.Collection;

    private static bool IsScoringFor(IGameEventMatch3Manager manager, TileSpeciality speciality, TileKinds kind)
    {
        bool isPlain = speciality == TileSpeciality.None;
        if (manager.IsNormalTileReskinGameEventType)
            return isPlain && kind == manager.NormalTileSelectedForReskinOnThisLevel;

        switch (manager.GetGameplayType())
        {
            case GameEventGameplayType.Competition:
                return speciality.IsBoost();
            case GameEventGameplayType.Collection:
                MilestoneTarget target = (manager as IMilestoneEventMatch3Manager)?.MilestoneTarget ?? MilestoneTarget.None;
                return (isPlain && target.IsGoalColorTile() && target.ToTileKind() == kind)
                    || (target.IsGoalPowerUp() && target == CollectionGameEvent.FromTileSpeciality(speciality));
            default:
                return false;
        }
    }

    private void CreditGameEvents(TileSpeciality speciality, TileKinds kind, List<GoalTypeTagPair> affectedGoals)
    {
        if (ManagersCollection is null)
            return;

        foreach (IGameEventMatch3Manager manager in ManagersCollection)
        {
            if (!IsActive(manager) || !IsScoringFor(manager, speciality, kind))
                continue;

            affectedGoals.Add(new GoalTypeTagPair(GoalType.GameEventScore, manager.ActiveGameEventUid));
            manager.AddGameEventScore(1);
        }
    }

    private void CreditLabel(TileState mod)
    {
        if (ManagersCollection is null || (mod & TileState.GameEventLabel) == 0)
            return;

        foreach (IGameEventMatch3Manager manager in ManagersCollection)
        {
            if (IsCollecting(manager))
                manager.AddGameEventScore(1);
        }
    }

    /// <summary>How much of a goal the board holds.</summary>
    public int GetExistingGoalCount(Grid grid, GoalType goal) => GoalProgressLeft.CountCellsRelatedToGoal(grid, goal);

    public bool IsGoalExist(GoalType goal) => GoalProgressLeft.DoesGoalExist(goal);

    public int GetLeftGoalCount(GoalType goal) => GoalProgressLeft.GetGoalValue(goal);

    public int GetOriginalGoalCount(GoalType goal) => OriginalGoals.GetGoalValue(goal);

    public int GetAchievedGoalCount(GoalType goal) => GetOriginalGoalCount(goal) - GetLeftGoalCount(goal);

    public bool HasCompletedGoals() => !GoalProgressLeft.AnyGoalsLeft();

    /// <summary>The share achieved of every goal, also of what mechanics added during play.</summary>
    public Dictionary<GoalType, float> GetGoalProgressValues()
    {
        Dictionary<GoalType, float> values = [];
        foreach (GoalType goal in GoalTypeExtensions.GetAllSingularGoals())
        {
            int total = GetOriginalGoalCount(goal) + (_dynamicGoals?.GetGoalValue(goal) ?? 0);
            if (total != 0)
                values[goal] = 1 - ((float)GetLeftGoalCount(goal) / total);
        }

        return values;
    }
}
