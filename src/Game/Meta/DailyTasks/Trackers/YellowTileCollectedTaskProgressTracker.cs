/*
 * Narrows the base tile-collecting tracker to yellow tiles, for tasks of type YellowTile.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Meta.DailyTasks.Trackers;

public sealed class YellowTileCollectedTaskProgressTracker : BaseTileCollectedTaskProgressTracker
{
    public override string TaskType => "YellowTile";

    protected override TileKinds Kind => TileKinds.Yellow;
}
