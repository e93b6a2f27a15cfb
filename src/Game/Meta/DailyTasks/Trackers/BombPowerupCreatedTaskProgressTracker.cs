/*
 * Counts created tiles whose speciality is Bomb, for tasks of type Bomb.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Meta.DailyTasks.Trackers;

public sealed class BombPowerupCreatedTaskProgressTracker : BasePowerupCreatedTaskProgressTracker
{
    public override string TaskType => "Bomb";

    protected override bool Matches(TileSpeciality speciality) => speciality == TileSpeciality.Bomb;
}
