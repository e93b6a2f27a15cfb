using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Snapshots;

/// <summary>The counts of goals at one moment.</summary>
public sealed class GoalStateDto
{
    public List<GoalRecord>? state;

    /// <summary>Whether both hold the same goals and counts; any score matches any other.</summary>
    public bool Equals(GoalStateDto? other)
    {
        List<GoalRecord> own = state ?? [];
        List<GoalRecord> others = other?.state ?? [];
        return own.Count == others.Count && own.TrueForAll(record => HasSameRecord(others, record));
    }

    private static bool HasSameRecord(List<GoalRecord> others, GoalRecord record)
    {
        int index = others.FindIndex(other => other.goalType == record.goalType);
        return index >= 0 && (record.goalType == GoalType.Score || others[index].value == record.value);
    }
}
