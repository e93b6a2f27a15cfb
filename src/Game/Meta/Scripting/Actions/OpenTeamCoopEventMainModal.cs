/*
 * Binds the shared team event action to the class TeamCoopEvent.
 */
using Tilewind.Meta.TeamEvents;

namespace Tilewind.Meta.Scripting.Actions;

public sealed class OpenTeamCoopEventMainModal : OpenTeamEventMainModal
{
    protected override Type TeamEventType => typeof(TeamCoopEvent);
}
