using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Save;

/// <summary>The goals that remained when an attempt was lost.</summary>
[Message]
public partial class GoalResultState
{
    /// <summary>Number by <c>GoalType</c> of the board model.</summary>
    [Field(1)] public Dictionary<int, int>? GoalCountsMap { get; set; }
}
