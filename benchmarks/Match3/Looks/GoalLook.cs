/*
 * Remembers the count each goal item showed in the last frame and reports a rise that IsRaised
 * does not explain. An item seen for the first time is only remembered.
 */
using Tilewind.DevTools.Boards;
using Tilewind.Levels.Goals;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Benchmarks.Match3.Looks;

/// <summary>A goal above the board only grows when the board holds more of it.</summary>
internal sealed class GoalLook(BoardStage board, GoalResourcesPanel panel) : IFrameLook
{
    private readonly GoalsSystem _goals = board.Get<GoalsSystem>();
    private readonly Dictionary<GoalResourceItem, int> _before = [];

    public void Look(List<string> found)
    {
        foreach (GoalResourceItem item in panel.AllItems)
        {
            if (_before.TryGetValue(item, out int before) && item.Count > before && !IsRaised(item))
                found.Add($"goal {item.GoalType} counts up from {before} to {item.Count}");

            _before[item] = item.Count;
        }
    }

    /// <summary>
    /// Kinds of tiles may never rise. Others may show up to the pieces in flight plus the larger
    /// count: with 2 in flight, 5 left and 6 on the board, up to 8.
    /// </summary>
    private bool IsRaised(GoalResourceItem item) =>
        !item.GoalType.IsTileKind()
        && item.Count <= item.PiecesInFlight + Math.Max(
            _goals.GetLeftGoalCount(item.GoalType),
            _goals.GetExistingGoalCount(board.GameController.Grid!, item.GoalType));
}
