/*
 * Settles on one uid, then looks it up among the game events first and the races second. The check
 * and the opening each work the uid out anew, so without "uid" they can pick differently if the
 * events change in between.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Races;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Opens the event or race "uid"; without that key the most important one that is on.</summary>
public sealed class OpenGameEventModal : BaseCaptainTakeMeActionOpenModalAction, IDeepLinkAction
{
    /// <summary>
    /// Only null moves on to the next source; an empty string would stop the chain, and both
    /// callers reject it by its length.
    /// </summary>
    public static string? GetGameEventUid(IContext context, IReadOnlyDictionary<string, string>? parameters) =>
        parameters.Find("uid")
        ?? context.Resolve<IGameEventManager>().GetHighestPriorityEvent(static gameEvent => gameEvent.ShouldShowHudIcon)?.Uid
        ?? context.Resolve<IRaceEventManager>().GetHighestPriorityEvent(static race => race.ShouldShowIcon)?.Uid;

    public bool CanBeExecuted(IContext context, IReadOnlyDictionary<string, string>? parameters) =>
        GetGameEventUid(context, parameters) is { Length: > 0 } uid
        && (context.Resolve<IGameEventManager>().FindGameEventByUid(uid) is { ShouldShowHudIcon: true }
            || context.Resolve<IRaceEventManager>().GetRaceEvent(uid) is { ShouldShowIcon: true });

    protected override void OpenModal(IContext context, IReadOnlyDictionary<string, string>? actionParams, ShowMode showMode)
    {
        if (GetGameEventUid(context, actionParams) is not { Length: > 0 } uid)
            return;

        var events = context.Resolve<IGameEventManager>();
        var races = context.Resolve<IRaceEventManager>();
        // The icon is not tested here, unlike in CanBeExecuted, so an event named by "uid" is
        // passed on even when its icon is hidden.
        if (events.FindGameEventByUid(uid) is not null)
            events.ShowEvent(uid, showMode);
        else if (races.GetRaceEvent(uid) is { } race)
            races.TryToShowRace(race, showMode, RaceInfoOpeningReason.Start);
    }
}
