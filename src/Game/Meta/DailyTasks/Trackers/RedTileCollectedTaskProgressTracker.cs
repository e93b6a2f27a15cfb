/*
 * Counts collected red tiles, except coloured crates, for tasks of type RedTile.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Meta.DailyTasks.Trackers;

public sealed class RedTileCollectedTaskProgressTracker : BaseTileCollectedTaskProgressTracker
{
    public override string TaskType => "RedTile";

    protected override TileKinds Kind => TileKinds.Red;
}
