namespace Tilewind.DevTools.LevelTools.Records;

/// <summary>The goal counts of the levels on which automatic play is trained.</summary>
public sealed class AiTrainingDataObject
{
    public List<LevelInstance> GoalData { get; } = [];

    public sealed record LevelInstance(string LevelUid, List<Pair> Data);

    /// <param name="Type">A <c>GoalType</c> value.</param>
    public readonly record struct Pair(long Type, int Count);
}
