/*
 * Binds the shared team event action to the class TeamVsTeamEvent.
 */
using Tilewind.Meta.TeamEvents;

namespace Tilewind.Meta.Scripting.Actions;

public sealed class OpenTeamVsTeamEventMainModal : OpenTeamEventMainModal
{
    protected override Type TeamEventType => typeof(TeamVsTeamEvent);
}
