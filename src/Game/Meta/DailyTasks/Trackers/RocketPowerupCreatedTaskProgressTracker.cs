/*
 * Counts created row breakers and column breakers together, as both add to tasks of type Rocket.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Meta.DailyTasks.Trackers;

public sealed class RocketPowerupCreatedTaskProgressTracker : BasePowerupCreatedTaskProgressTracker
{
    public override string TaskType => "Rocket";

    protected override bool Matches(TileSpeciality speciality) =>
        speciality is TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker;
}
