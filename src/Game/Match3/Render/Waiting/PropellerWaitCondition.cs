/*
 * Holds an action back while an active PropellerTarget marker with this id exists;
 * TargetWaitCondition runs the check.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.Waiting;

public sealed class PropellerWaitCondition(int propellerId)
    : TargetWaitCondition(new PropellerActiveBoardObjectPredicate(propellerId))
{
    public override string GetTextData(Grid grid, PlaySimulationActionProxy proxy) => $"[ propellerId={propellerId} ]";
}
