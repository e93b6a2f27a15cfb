using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Snapshots;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Races;

namespace Tilewind.Match3.Simulation.Goals;

/// <summary>Keeps count of what is left of the level's goals.</summary>
/// <remarks>A simulated move changes the live counts; no one else writes them while it runs.</remarks>
public sealed partial class GoalsSystem : IContextInitializable
{
    private readonly List<int> _tilesSkipDestroyAnim = new(10);

    private GoalState? _goalsProgressLeft;
    private GoalState? _originalGoals;
    private GoalState? _dynamicGoals;
    private ILevel? _level;

    public GoalState GoalProgressLeft => _goalsProgressLeft ??= new GoalState();

    /// <summary>The goals with which the level started.</summary>
    public GoalState OriginalGoals => _originalGoals ??= new GoalState();

    public IEnumerable<GoalType> OriginalGoalTypes => OriginalGoals.ToDictionary().Keys;

    /// <summary>Whether the simulation has won the level, which the player may not have seen yet.</summary>
    public bool IsLevelWon { get; private set; }

    /// <summary>The score for the success screen.</summary>
    public int AccumulativeNonLimitedScore { get; set; }

    internal IEventDispatcher? EventDispatcher { get; set; }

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

    /// <summary>Goals of their own for a trial; the counts added during play stay behind.</summary>
    public GoalsSystem Clone()
    {
        GoalsSystem copy = new()
        {
            EventDispatcher = EventDispatcher,
            ManagersCollection = ManagersCollection,
            RaceEventMatch3Manager = RaceEventMatch3Manager,
        };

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
}
