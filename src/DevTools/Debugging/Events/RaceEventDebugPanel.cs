/*
 * Directs the score window to the race manager, for one race fixed at construction, and adds a
 * switch for the opponents' debug display.
 */
using Tilewind.App.Contexts;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.Meta.Races;
using Tilewind.Meta.Races.Standings;

namespace Tilewind.DevTools.Debugging.Events;

/// <summary>The score panel of a race.</summary>
internal sealed class RaceEventDebugPanel(IContext context, string raceUid) : EventDebugPanel
{
    private readonly IRaceEventManager _raceEventManager = context.Resolve<IRaceEventManager>();

    protected override string EventUid => raceUid;

    protected override void AddScore(string uid, int score) => _raceEventManager.IncrementScores(uid, score);

    protected override void SetScore(string uid, int score) => _raceEventManager.DebugSetScore(uid, score);

    protected override void ResetEvent(string uid) => _raceEventManager.DebugReleaseEvent(uid);

    /// <summary>
    /// The flag is static, so it applies to all races and outlives the window; the toggle therefore
    /// starts from its current value.
    /// </summary>
    protected override void AddOwnRows(DebugRows rows) => rows.Toggle(
        "Debug opponents",
        RaceCompetitionViewModel.OpponentsDebug,
        static isOn => RaceCompetitionViewModel.OpponentsDebug = isOn);
}
