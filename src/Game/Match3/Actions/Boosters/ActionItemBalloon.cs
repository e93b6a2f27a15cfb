using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>Flies a balloon over the cells that it hits.</summary>
public sealed class ActionItemBalloon : Match3ActionBase
{
    private const float StepSeconds = 0.15f;

    private readonly List<Coords> _coordsList;
    private readonly int _pause;

    /// <param name="pause">Steps before the balloon starts.</param>
    public ActionItemBalloon(List<Coords> coordsList, int pause)
    {
        _coordsList = coordsList;
        _pause = pause;
        AffectedCoords.UnionWith(coordsList);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        proxy.FXRenderer.SpawnBalloon(_coordsList, _pause * StepSeconds);
        ReleaseAllCoords();
    }
}
