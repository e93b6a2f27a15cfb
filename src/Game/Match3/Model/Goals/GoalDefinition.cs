namespace Tilewind.Match3.Model.Goals;

/// <summary>Describes one goal.</summary>
/// <param name="Goal">The goal.</param>
/// <param name="Priority">Its place on the goal panel; 0 if it has none.</param>
/// <param name="Picture">The name of its icon; null if the icon depends on the level.</param>
public sealed record GoalDefinition(GoalType Goal, float Priority, string? Picture)
{
    public GoalTraits Traits { get; init; }

    /// <summary>The goal whose pieces produce those of this one on the board; null for most goals.</summary>
    public GoalType? Feeder { get; init; }

    public bool Has(GoalTraits traits) => (Traits & traits) != 0;
}
