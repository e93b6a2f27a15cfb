using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;

namespace Tilewind.Match3.Actions.Flights;

/// <summary>The spray of a skunk has reached its cell.</summary>
public sealed class ActionSkunkExplosion(int skunkId, Cell cell, Coords sourceCoords) : TargetLandingAction(
    new SkunkActiveBoardObjectPredicate(skunkId),
    BoardObjectKind.SkunkTarget,
    skunkId,
    cell,
    sourceCoords)
{
    // The skunk's own view has already shown the spray.
    protected override void Show(Grid grid, PlaySimulationActionProxy proxy)
    {
    }
}
