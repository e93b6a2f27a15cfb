using Tilewind.Meta.Races;

namespace Tilewind.Meta.Scripting.Actions;

public sealed class OpenTeamVsTeamEventMainModal : OpenTeamEventMainModal
{
    protected override Type TeamEventType => typeof(TeamVsTeamEvent);
}
