using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Timing;

/// <summary>
/// Shows nothing, but occupies all its cells at once: what comes after it on any of them waits for all that came before it.
/// </summary>
public sealed class ActionSyncCoords : Match3ActionBase
{
    public ActionSyncCoords(IEnumerable<Coords> coords) => AffectedCoords.UnionWith(coords);

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy) => ReleaseAllCoords();
}
