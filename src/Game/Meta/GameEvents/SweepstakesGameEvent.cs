using FBConfig;
using Tilewind.Formats.Tables.Values;

namespace Tilewind.Meta.GameEvents;

/// <summary>Collects tiles for the chance of a prize.</summary>
public abstract class SweepstakesGameEvent : CollectionGameEvent
{
    public override GameEventGameplayType GameplayType => GameEventGameplayType.Sweepstakes;

    public override string GetScoreIconSpriteNameForCurrentMilestone() => "score_icon";

    /// <summary>The score that a level gives.</summary>
    public abstract int GetTargetScoreForLevel(ProgressionLevelConfig level);
}
