/*
 * Counts created tiles whose speciality is ColorBomb, for tasks of type ColorBomb.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Meta.DailyTasks.Trackers;

public sealed class ColorBombPowerupCreatedTaskProgressTracker : BasePowerupCreatedTaskProgressTracker
{
    public override string TaskType => "ColorBomb";

    protected override bool Matches(TileSpeciality speciality) => speciality == TileSpeciality.ColorBomb;
}
