/*
 * Counts created tiles whose speciality is Propeller, for tasks of type Propeller.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Meta.DailyTasks.Trackers;

public sealed class PropellerPowerupCreatedTaskProgressTracker : BasePowerupCreatedTaskProgressTracker
{
    public override string TaskType => "Propeller";

    protected override bool Matches(TileSpeciality speciality) => speciality == TileSpeciality.Propeller;
}
