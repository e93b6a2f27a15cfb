/*
 * Groups actions and passes every `Execute` call on to them in the order they were added. Each
 * keeps its own wait condition, start and progress, and adds its released cells to the caller's
 * list.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions;

/// <summary>Several actions that play as one.</summary>
public sealed class Match3BatchAction : Match3ActionBase
{
    private readonly List<Match3ActionBase> _actionsList = [];

    public void AddAction(Match3ActionBase action) => _actionsList.Add(action);

    public override void Execute(Grid grid, PlaySimulationActionProxy proxy, List<Coords>? releasedCoords)
    {
        foreach (Match3ActionBase action in _actionsList)
            action.Execute(grid, proxy, releasedCoords);
    }

    /// <summary>
    /// Nothing starts here, because each action runs its own first step from its `Execute`.
    /// </summary>
    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
    }

    public override string ToString() => $"BatchAction:[ {string.Concat(_actionsList.Select(action => $"{action} "))}]";
}
