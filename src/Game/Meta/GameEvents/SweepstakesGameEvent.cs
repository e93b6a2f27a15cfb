/*
 * Specialises the collection event for sweepstakes by fixing its gameplay type and score icon,
 * while concrete events decide what score a level gives.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Formats.Tables.Values;

namespace Tilewind.Meta.GameEvents;

/// <summary>Collects tiles for the chance of a prize.</summary>
public abstract class SweepstakesGameEvent(
    GameEventConfig eventConfig,
    IContext context,
    IGlobalGameEventDataProvider dataProvider,
    IGlobalGameEventChangesNotifier changeNotifier) : CollectionGameEvent(eventConfig, context, dataProvider, changeNotifier)
{
    public override GameEventGameplayType GameplayType => GameEventGameplayType.Sweepstakes;

    /// <summary>
    /// The name is the same at every milestone, unless a derived event overrides it again.
    /// </summary>
    public override string GetScoreIconSpriteNameForCurrentMilestone() => "score_icon";

    /// <summary>The score that a level gives.</summary>
    public abstract int GetTargetScoreForLevel(ProgressionLevelConfig level);
}
