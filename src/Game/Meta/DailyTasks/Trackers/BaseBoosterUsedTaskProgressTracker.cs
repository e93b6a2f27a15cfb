/*
 * Compares the booster in each message with the one a subclass names; the base class listens and
 * adds one per match.
 */
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Model;

namespace Tilewind.Meta.DailyTasks.Trackers;

/// <summary>Counts the uses of one booster.</summary>
public abstract class BaseBoosterUsedTaskProgressTracker : MessageTaskProgressTracker<BoosterUsedEvent>
{
    protected abstract BoosterItem Booster { get; }

    protected override bool Counts(BoosterUsedEvent message) => message.Arg0 == Booster;
}
