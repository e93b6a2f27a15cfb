/*
 * Counts uses of the Vertical booster for tasks of type Spaceship.
 */
using Tilewind.Match3.Model;

namespace Tilewind.Meta.DailyTasks.Trackers;

public sealed class SpaceshipBoosterUsedTaskProgressTracker : BaseBoosterUsedTaskProgressTracker
{
    public override string TaskType => "Spaceship";

    protected override BoosterItem Booster => BoosterItem.Vertical;
}
