/*
 * Finds the running event of the class a subclass names and hands it to the team event manager.
 * The check and the execution each search the current list, so the execution does nothing when the
 * event has ended since the check.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.TeamEvents;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Opens the running team event of one class.</summary>
public abstract class OpenTeamEventMainModal : InstantAction, IDeepLinkAction
{
    /// <summary>The exact class of the event; a subclass does not match.</summary>
    protected abstract Type TeamEventType { get; }

    /// <summary>
    /// With several matches, the first in the manager's order wins.
    /// </summary>
    public TeamEvent? GetCurrentTeamEvent(ITeamEventManager teamEventManager) => teamEventManager.Events.FirstOrDefault(
        teamEvent => teamEvent.GetType() == TeamEventType
            && teamEvent is { IsLaunched: true, Finished: false, Completed: false });

    public bool CanBeExecuted(IContext context, IReadOnlyDictionary<string, string>? parameters) =>
        GetCurrentTeamEvent(context.Resolve<ITeamEventManager>()) is not null;

    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        var teamEventManager = context.Resolve<ITeamEventManager>();
        // shouldProcess is true only for an event not yet joined.
        if (GetCurrentTeamEvent(teamEventManager) is { } teamEvent)
            teamEventManager.TryToShowEvent(teamEvent, shouldProcess: !teamEvent.Joined);
    }
}
