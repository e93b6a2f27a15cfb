using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Feedback;

/// <summary>A line of the assist's log, which travels with the move that it explains.</summary>
public sealed class ActionAssistLog(string str) : Match3ActionBase
{
    public override bool ShouldBlockOtherActions() => false;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
    }

    protected override string GetMembersString() => str;
}
