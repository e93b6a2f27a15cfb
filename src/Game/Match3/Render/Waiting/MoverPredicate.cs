using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.Waiting;

/// <summary>Finds a flying object that has reached a cell.</summary>
public abstract class MoverPredicate(BoardObjectKind kind, int effectId, Coords coords) : BoardObjectPredicate(kind, effectId)
{
    /// <summary>The proxy; set it before each test.</summary>
    public PlaySimulationActionProxy? Proxy { get; set; }

    public override bool Evaluate() => base.Evaluate() && BoardObject!.OverlappedOrPassed(coords, Proxy!);
}
