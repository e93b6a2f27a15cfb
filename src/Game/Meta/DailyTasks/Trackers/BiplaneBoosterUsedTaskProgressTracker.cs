/*
 * Counts uses of the Horizontal booster for tasks of type Biplane.
 */
using Tilewind.Match3.Model;

namespace Tilewind.Meta.DailyTasks.Trackers;

public sealed class BiplaneBoosterUsedTaskProgressTracker : BaseBoosterUsedTaskProgressTracker
{
    public override string TaskType => "Biplane";

    protected override BoosterItem Booster => BoosterItem.Horizontal;
}
