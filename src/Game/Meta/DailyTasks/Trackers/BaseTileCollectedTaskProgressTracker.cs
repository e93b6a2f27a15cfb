using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Meta.DailyTasks.Trackers;

/// <summary>Counts the collected tiles of one colour, not including coloured crates.</summary>
public abstract class BaseTileCollectedTaskProgressTracker : MessageTaskProgressTracker<TileCollectedEvent>
{
    protected abstract TileKinds Kind { get; }

    protected override bool Counts(TileCollectedEvent message) =>
        message.Arg0 is { Speciality: not TileSpeciality.ColorCrate } tile && tile.Kind == Kind;
}
