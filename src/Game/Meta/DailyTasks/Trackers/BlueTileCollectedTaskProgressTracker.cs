/*
 * Counts collected blue tiles, except coloured crates, for tasks of type BlueTile.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Meta.DailyTasks.Trackers;

public sealed class BlueTileCollectedTaskProgressTracker : BaseTileCollectedTaskProgressTracker
{
    public override string TaskType => "BlueTile";

    protected override TileKinds Kind => TileKinds.Blue;
}
