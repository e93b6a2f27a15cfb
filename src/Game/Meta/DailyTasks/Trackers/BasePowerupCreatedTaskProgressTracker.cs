using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Meta.DailyTasks.Trackers;

/// <summary>Counts the special tiles of one kind that the player makes.</summary>
public abstract class BasePowerupCreatedTaskProgressTracker : MessageTaskProgressTracker<PowerupCreatedEvent>
{
    protected abstract bool Matches(TileSpeciality speciality);

    protected override bool Counts(PowerupCreatedEvent message) => message.Arg0 is { } tile && Matches(tile.Speciality);
}
