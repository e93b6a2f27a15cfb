/*
 * Keeps a count per goal in one dictionary and offers the arithmetic, queries and conversions on
 * it. The operators and Clone build new states, while Reduce, Multiply and the removal methods
 * change this one in place. A stored 0 differs from a missing goal: DoesGoalExist sees it, but
 * AnyGoalsLeft and NonZeroTypesCount do not. Level setup relies on that to mark goals that are
 * still to be counted.
 */
using System.Collections;
using System.Text.Json;
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Snapshots;

namespace Tilewind.Match3.Model.Goals;

/// <summary>The remaining amount of each goal.</summary>
public sealed class GoalState : IEnumerable<KeyValuePair<GoalType, int>>
{
    /// <summary>
    /// ToDictionary hands out this very object, so changes made through it change the goals.
    /// </summary>
    private readonly Dictionary<GoalType, int> _state = [];

    public GoalState()
    {
    }

    /// <summary>Restores the goals that remained when a level was lost.</summary>
    public GoalState(GoalResultState result)
    {
        if (result.GoalCountsMap is null)
        {
            LogError("Goal count map not found in Goal Result State");
            return;
        }

        foreach ((int key, int count) in result.GoalCountsMap)
        {
            // A rejected entry is logged and left out; the remaining entries are still loaded.
            if (count <= 0)
                LogError($"GoalResultState -> GoalState: all values should be >0 or missing in the dict. key={key}, {count}");
            else if ((GoalType)key == GoalType.Score)
                LogError("GoalResultState -> GoalState: GoalType.Score is not expected.");
            else
                _state[(GoalType)key] = count;
        }
    }

    public static GoalState operator +(GoalState a, GoalState b)
    {
        // Adding into a clone leaves both operands unchanged. Goals that only one side has keep
        // their count.
        GoalState sum = a.Clone();
        foreach ((GoalType goal, int count) in b._state)
            sum._state[goal] = sum.GetGoalValue(goal) + count;

        return sum;
    }

    /// <summary>Subtracts the amounts goal by goal. Goals that only <paramref name="b"/> has are left out.</summary>
    public static GoalState operator -(GoalState a, GoalState b)
    {
        GoalState rest = new();
        foreach ((GoalType goal, int count) in a._state)
        {
            // A goal missing from b counts as 0 there. 5 minus 3 leaves 2, while 3 minus 5 drops
            // the goal instead of storing a negative count.
            int difference = count - b.GetGoalValue(goal);
            if (difference > 0)
                rest._state[goal] = difference;
        }

        return rest;
    }

    /// <summary>Whether the goal has a count, be it 0.</summary>
    public bool DoesGoalExist(GoalType goal) => _state.ContainsKey(goal);

    public int GetGoalValue(GoalType goal) => _state.GetValueOrDefault(goal);

    /// <summary>Adds a goal that is not there yet.</summary>
    public void AddNewGoal(GoalType goal, int count) => _state.TryAdd(goal, count);

    public void SetGoalValue(GoalType goal, int count)
    {
        if (goal.IsGridBased())
            LogError("Can not set grid based goals directly");

        // Removes the goal instead of storing 0, so DoesGoalExist is false afterwards, unlike
        // after AddNewGoal with 0.
        if (count < 1)
            _state.Remove(goal);
        else
            _state[goal] = count;
    }

    /// <summary>Reduces a goal, or increases it for a negative amount. Returns the amount removed.</summary>
    public int Reduce(GoalType goal, int amount)
    {
        if (!_state.TryGetValue(goal, out int count))
            return 0;

        // From a count of 5, an amount of 3 leaves 2 and returns 3; 7 removes the goal and returns
        // only 5; -2 raises it to 7 and returns -2.
        int rest = count - amount;
        if (rest < 1)
        {
            _state.Remove(goal);
            return count;
        }

        _state[goal] = rest;
        return amount;
    }

    public bool AnyGoalsLeft()
    {
        foreach ((GoalType _, int count) in _state)
        {
            if (count > 0)
                return true;
        }

        return false;
    }

    public int NonZeroTypesCount() => _state.Count(static goal => goal.Value > 0);

    /// <summary>Returns the goal with the largest remaining share; the first one on a tie.</summary>
    public GoalType GetHighestValueGoal(GoalState startGoals)
    {
        GoalType highest = GoalType.None;
        float highestShare = 0;

        foreach ((GoalType goal, int count) in _state)
        {
            // 3 left of 10 gives 0.3 and loses to 2 left of 4 with 0.5. A goal with no start count
            // divides by zero: a positive count gives infinity, which beats every finite share,
            // and 0 gives NaN.
            float share = (float)count / startGoals.GetGoalValue(goal);
            // NaN needs its own test because comparing it with <= is false. If no share is above
            // 0, the result stays None.
            if (share <= highestShare || float.IsNaN(share))
                continue;

            highest = goal;
            highestShare = share;
        }

        return highest;
    }

    /// <summary>Returns the number of steps in which the goals are revealed at the start of a level.</summary>
    public int GetRevealStepsCount()
    {
        bool hasPetalsAndGrass = DoesGoalExist(GoalType.Petal) && DoesGoalExist(GoalType.Backgrounds);
        int steps = 0;

        foreach ((GoalType goal, int count) in _state)
        {
            // DropItems takes a step per piece, other goals a fixed number whatever their count.
            // DropItems 3, Bush 4 and Score 100 without Petal give 3 + 2 + 1 = 6. A Bush or
            // FlowerPot at 0 falls through to the last case and adds nothing.
            steps += goal switch
            {
                GoalType.DropItems => count,
                GoalType.Bush or GoalType.FlowerPot when count >= 1 => hasPetalsAndGrass ? 1 : 2,
                _ => count > 0 ? 1 : 0,
            };
        }

        return steps;
    }

    public void RemoveGoalsExceptScore()
    {
        // The score must be read before the dictionary is cleared.
        int score = GetGoalValue(GoalType.Score);
        _state.Clear();
        if (score > 0)
            _state[GoalType.Score] = score;
    }

    public void RemoveAllGoals() => _state.Clear();

    public GoalState Clone() => new(new Dictionary<GoalType, int>(_state));

    /// <summary>Scales all counts. None falls below 1 unless the factor is almost zero.</summary>
    public void Multiply(float factor)
    {
        if (factor < 0)
        {
            LogError($"Negative multiplier {factor} is not allowed for goals");
            return;
        }

        if (factor < 0.01f)
        {
            _state.Clear();
            return;
        }

        // MathF.Round takes halves to the even number: at factor 0.5, 7 becomes 4 and 5 becomes 2.
        // A product below 1 becomes 1, even for a stored 0.
        foreach ((GoalType goal, int count) in _state)
            _state[goal] = count * factor >= 1 ? (int)MathF.Round(count * factor) : 1;
    }

    /// <summary>
    /// Returning the dictionary's struct enumerator lets foreach over a GoalState run without
    /// boxing; the interface versions below box it.
    /// </summary>
    public Dictionary<GoalType, int>.Enumerator GetEnumerator() => _state.GetEnumerator();

    IEnumerator<KeyValuePair<GoalType, int>> IEnumerable<KeyValuePair<GoalType, int>>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Returns the underlying dictionary, not a copy.</summary>
    public Dictionary<GoalType, int> ToDictionary() => _state;

    public Dictionary<string, int> ToNameDict() =>
        _state.ToDictionary(static goal => goal.Key.ToNameString(), static goal => goal.Value);

    public GoalResultState ToGoalResultState() => new()
    {
        GoalCountsMap = _state.ToDictionary(static goal => unchecked((int)goal.Key), static goal => goal.Value),
    };

    public GoalStateDto ToDto() => new() { state = [.. _state.Select(static goal => new GoalRecord(goal.Key, goal.Value))] };

    /// <summary>
    /// Replaces the current goals completely. A null message or list leaves no goals, and of two
    /// records for the same goal the later one wins.
    /// </summary>
    public void FromDto(GoalStateDto? dto)
    {
        _state.Clear();
        foreach (GoalRecord record in dto?.state ?? [])
            _state[record.goalType] = record.value;
    }

    /// <summary>
    /// Gives, for example, "Gr=5, DI=2" for Green and DropItems.
    /// </summary>
    public override string ToString() =>
        string.Join(", ", _state.Select(static goal => $"{goal.Key.ToShortString()}={goal.Value}"));

    internal static void LogError(string text) => QzvDebug.LogError(LogCat.Match3, text);

    internal void RemoveNonPositiveGoals()
    {
        // Removing entries while enumerating a Dictionary is allowed in modern .NET; adding them
        // is not.
        foreach ((GoalType goal, int count) in _state)
        {
            if (count <= 0)
                _state.Remove(goal);
        }
    }

    /// <summary>
    /// Keeps the given dictionary without copying it, so callers must pass one that nobody else
    /// changes. Clone therefore copies first.
    /// </summary>
    private GoalState(Dictionary<GoalType, int> state) => _state = state;

    /// <summary>Goals as text, by their names.</summary>
    public static class Serlializer
    {
        public static string ToJson(GoalState state) => JsonSerializer.Serialize(state._state);

        /// <summary>
        /// The JSON text "null" yields an empty state; malformed text throws.
        /// </summary>
        public static GoalState FromJson(string text) =>
            new(JsonSerializer.Deserialize<Dictionary<GoalType, int>>(text) ?? []);
    }
}
