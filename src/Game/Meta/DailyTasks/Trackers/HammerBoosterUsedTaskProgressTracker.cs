/*
 * Counts uses of the Shovel booster for tasks of type Hammer.
 */
using Tilewind.Match3.Model;

namespace Tilewind.Meta.DailyTasks.Trackers;

public sealed class HammerBoosterUsedTaskProgressTracker : BaseBoosterUsedTaskProgressTracker
{
    public override string TaskType => "Hammer";

    protected override BoosterItem Booster => BoosterItem.Shovel;
}
