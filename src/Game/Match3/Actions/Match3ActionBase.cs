using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;

namespace Tilewind.Match3.Actions;

/// <summary>
/// One recorded change of a simulated move. Playback applies the change to the visible board and animates it. The action holds
/// the cells that it occupies, and later actions wait until it releases them.
/// </summary>
/// <remarks>
/// An action only releases cells of its own, and every way through it releases all of them: a cell that is never released
/// holds up everything that comes after.
/// </remarks>
public abstract class Match3ActionBase
{
    /// <summary>Seconds after which an action counts as stuck.</summary>
    private const float WaitingLimit = 7;

    // Created when the action plays, because most simulated moves are never played back.
    private CoordsSet? _allReleasedCoords;
    private CoordsSet? _releasedCoords;
    private float _waitingTimer;

    /// <summary>The condition that must be met before the action starts; null for none.</summary>
    public WaitConditionBase? WaitCondition { get; protected set; }

    public bool ExecutionStarted { get; private set; }

    /// <summary>Whether later actions must wait until this one's animation has ended.</summary>
    public bool WaitingForCompletion { get; protected set; }

    /// <summary>The cells that the action occupies.</summary>
    public CoordsSet AffectedCoords { get; } = new();

    /// <summary>The cells released so far.</summary>
    public CoordsSet AllReleasedCoords => _allReleasedCoords ??= new CoordsSet();

    /// <summary>The cells released since the playback last asked.</summary>
    public CoordsSet ReleasedCoords => _releasedCoords ??= new CoordsSet();

    /// <summary>Whether all cells are released.</summary>
    public bool HasFinished { get; private set; }

    /// <summary>The action's position in the playback order.</summary>
    public int Priority { get; set; }

    /// <summary>
    /// Whether the playback ended before the action was done. What the action still waits for may then never happen.
    /// </summary>
    public bool IsCutShort { get; private set; }

    /// <summary>Whether the animation has ended too, for actions that go on after their cells are released.</summary>
    public virtual bool HasFinishedAsync => HasFinished;

    /// <summary>Runs in every frame from the action's turn until it has finished.</summary>
    public virtual void Execute(Grid grid, PlaySimulationActionProxy proxy, List<Coords>? releasedCoords)
    {
        ReportWhenStuck(grid, proxy);

        if (!CanExecute(grid, proxy))
            return;

        if (!ExecutionStarted)
        {
            InitialExecution(grid, proxy);
            ExecutionStarted = true;
        }

        foreach (Coords coords in ReleasedCoords)
        {
            releasedCoords?.Add(coords);
            AllReleasedCoords.Add(coords);
        }

        ReleasedCoords.Clear();
        HasFinished = AllReleasedCoords.Count == AffectedCoords.Count;
    }

    /// <summary>Applies the change to the shown board and starts its animation; runs once.</summary>
    public abstract void InitialExecution(Grid grid, PlaySimulationActionProxy proxy);

    /// <summary>Ends the action immediately.</summary>
    public void CutShort(Grid grid, PlaySimulationActionProxy proxy)
    {
        IsCutShort = true;
        CompletionExecution(grid, proxy);
    }

    /// <summary>Applies the change without animation when the playback is cut short. It may have been applied before.</summary>
    public virtual void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
    }

    public virtual bool CanExecute(Grid grid, PlaySimulationActionProxy proxy) =>
        ExecutionStarted || WaitCondition is null || !WaitCondition.WaitForExpectedState(grid, proxy);

    /// <summary>Whether the action waits for all earlier ones, as an action without cells does.</summary>
    public virtual bool ShouldExecuteAfterAllPreviousFinished() => AffectedCoords.Count == 0;

    public virtual bool ShouldBlockOtherActions() => true;

    /// <summary>Whether tiles must have settled before the action plays.</summary>
    public virtual bool ShouldWaitForAsyncActions() => false;

    public CoordsSet GetAffectedCoords() => AffectedCoords;

    protected void ReleaseAllCoords() => ReleasedCoords.UnionWith(AffectedCoords);

    private void ReportWhenStuck(Grid grid, PlaySimulationActionProxy proxy)
    {
        bool wasStuck = _waitingTimer > WaitingLimit;
        _waitingTimer += FrameTime.Delta;

        if (!wasStuck && _waitingTimer > WaitingLimit)
            proxy.LevelAnalyticsReporter.ReportStuckEvent(proxy.GameController.Level, ToDetailedString(grid, proxy));
    }

    public override string ToString()
    {
        string wait = WaitCondition is null ? "" : $" W({WaitCondition.GetType().Name}) ";
        return $"[id={Priority}] {GetType().Name}{wait}{DescribeMembersAndCoords()}";
    }

    /// <summary>Describes the action together with what it waits for.</summary>
    public string ToDetailedString(Grid grid, PlaySimulationActionProxy proxy)
    {
        string wait = WaitCondition is null
            ? ""
            : $" W({WaitCondition.GetType().Name}->{WaitCondition.GetTextData(grid, proxy)}) ";
        return $"{GetType().Name}{wait}{DescribeMembersAndCoords()}";
    }

    /// <summary>The action's own fields for the log.</summary>
    protected virtual string? GetMembersString() => null;

    private static string DescribeCoords(string name, CoordsSet? coords) =>
        coords is { Count: > 0 } ? $" [ {name} = {string.Concat(coords.Select(cell => $"{cell} "))} ]" : "";

    private string DescribeMembersAndCoords()
    {
        string? members = GetMembersString();
        return (string.IsNullOrEmpty(members) ? "" : $" [{members}]")
            + DescribeCoords("affectedCoords", AffectedCoords)
            + DescribeCoords("releasedCoords", _releasedCoords);
    }
}
