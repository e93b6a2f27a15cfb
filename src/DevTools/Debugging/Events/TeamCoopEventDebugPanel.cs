/*
 * Directs the score window to the team event manager, for one event fixed at construction, and
 * adds a switch for the opponents' debug display.
 */
using Tilewind.App.Contexts;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.Meta.TeamEvents;
using Tilewind.Meta.TeamEvents.Screens;

namespace Tilewind.DevTools.Debugging.Events;

/// <summary>The score panel of a team event.</summary>
internal sealed class TeamCoopEventDebugPanel(IContext context, string eventUid) : EventDebugPanel
{
    private readonly ITeamEventManager _teamManager = context.Resolve<ITeamEventManager>();

    protected override string EventUid => eventUid;

    protected override void AddScore(string uid, int score) => _teamManager.IncrementScores(uid, score);

    protected override void SetScore(string uid, int score) => _teamManager.DebugSetScore(uid, score);

    protected override void ResetEvent(string uid) => _teamManager.DebugReleaseEvent(uid);

    /// <summary>
    /// The flag is static, so it applies to all team events and outlives the window; the toggle
    /// therefore starts from its current value.
    /// </summary>
    protected override void AddOwnRows(DebugRows rows) => rows.Toggle(
        "Debug opponents",
        TeamEventMainController.OpponentsDebug,
        static isOn => TeamEventMainController.OpponentsDebug = isOn);
}
