using System.Collections;
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model;

/// <summary>How many units of each goal are still on the board at one moment.</summary>
public sealed class AssistState : IEnumerable<KeyValuePair<GoalType, int>>
{
    private readonly Dictionary<GoalType, int> _counts = [];

    public AssistState()
    {
    }

    public AssistState(GoalState goalState, Grid grid)
    {
        GoalState = goalState;

        foreach ((GoalType goal, int count) in goalState)
        {
            if (!goal.IsAssistRedefined())
                _counts[goal] = count;
        }

        foreach (AssistPair pair in GetGridAssistState(grid))
            _counts[pair.Goal] = pair.Count;
    }

    /// <summary>The goals that the state was taken from.</summary>
    public GoalState? GoalState { get; set; }

    /// <summary>Returns the progress between two states, for those goals of the first state that have decreased.</summary>
    public static AssistState operator -(AssistState first, AssistState second)
    {
        AssistState difference = new();
        if (first.GoalState is not null && second.GoalState is not null)
            difference.GoalState = first.GoalState - second.GoalState;

        foreach ((GoalType goal, int count) in first._counts)
        {
            int rest = count - second._counts.GetValueOrDefault(goal);
            if (rest > 0)
                difference._counts[goal] = rest;
        }

        return difference;
    }

    /// <summary>The totals of the whole board in the order in which their goals are met.</summary>
    public static List<AssistPair> GetGridAssistState(Grid grid)
    {
        List<AssistPair> totals = [];
        Span<int> placeOfGoal = stackalloc int[64];

        foreach (Cell cell in grid.Cells)
        {
            if (cell.HasTile())
            {
                foreach (AssistPair pair in cell.Tile.GetAssistState())
                    AddToTotal(totals, placeOfGoal, pair);
            }

            foreach (AssistPair pair in cell.GetAssistState())
                AddToTotal(totals, placeOfGoal, pair);
        }

        return totals;
    }

    /// <summary>Returns the goal units of a cell's tile, then those of the cell itself.</summary>
    public static IEnumerable<AssistPair> GetCellAssistState(Cell cell)
    {
        if (cell.HasTile())
        {
            foreach (AssistPair pair in cell.Tile.GetAssistState())
                yield return pair;
        }

        foreach (AssistPair pair in cell.GetAssistState())
            yield return pair;
    }

    /// <summary>
    /// Lists the goals that the assist counts directly, then those that it counts on the board. A goal may occur twice.
    /// </summary>
    public static IEnumerable<GoalType> GetAssistKeys(GoalState goalState, Grid grid)
    {
        foreach ((GoalType goal, int _) in goalState)
        {
            if (!goal.IsAssistRedefined())
                yield return goal;
        }

        foreach (AssistPair pair in GetGridAssistState(grid))
            yield return pair.Goal;
    }

    public float GetValue(GoalType key) => _counts.GetValueOrDefault(key);

    public void RemoveNonPositiveValues()
    {
        foreach ((GoalType goal, int count) in _counts)
        {
            if (count <= 0)
                _counts.Remove(goal);
        }
    }

    public Dictionary<GoalType, int>.Enumerator GetEnumerator() => _counts.GetEnumerator();

    IEnumerator<KeyValuePair<GoalType, int>> IEnumerable<KeyValuePair<GoalType, int>>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    // placeOfGoal is indexed by the goal's bit number. It holds the position of the goal's total, counted from 1; 0 stands
    // for none.
    private static void AddToTotal(List<AssistPair> totals, Span<int> placeOfGoal, AssistPair pair)
    {
        ref int place = ref placeOfGoal[BitOperations.TrailingZeroCount((long)pair.Goal)];
        if (place == 0)
        {
            totals.Add(pair);
            place = totals.Count;
            return;
        }

        totals[place - 1] = pair with { Count = totals[place - 1].Count + pair.Count };
    }
}
