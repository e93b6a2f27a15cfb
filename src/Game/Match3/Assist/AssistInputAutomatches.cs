using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Assist;

/// <summary>Asks for matches that form by themselves.</summary>
/// <param name="goalValueWeights">What serving a goal is worth; null while only the length of a match counts.</param>
/// <param name="assistMarkerOnly">Whether only matches on marked cells are wanted.</param>
public sealed class AssistInputAutomatches(
    int limit,
    Dictionary<GoalType, float>? goalValueWeights,
    bool assistMarkerOnly) : AssistInputBase
{
    /// <summary>How many more may be placed.</summary>
    public int Limit { get; private set; } = limit;

    public Dictionary<GoalType, float>? GoalValueWeights { get; } = goalValueWeights;

    public bool AssistMarkerOnly { get; } = assistMarkerOnly;

    public void DecreaseLimit(int count) => Limit = Math.Max(0, Limit - count);

    public override string ToString() => nameof(AssistInputAutomatches);
}
