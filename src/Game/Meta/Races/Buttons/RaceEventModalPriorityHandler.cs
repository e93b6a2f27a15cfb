/*
 * Offers a due race as an automatic popup. ShouldShow and Show both go through FindRace, which
 * asks the race manager for the highest-priority race that passes IsDue. A subclass changes the
 * choice by overriding IsDue alone; logging, opening and marking stay shared.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Races.Buttons;

/// <summary>Opens the result of a finished race, or the intro of one that the player has not seen yet.</summary>
public class RaceEventModalPriorityHandler(IContext context) : ModalPriorityHandlerBase
{
    private readonly IRaceEventManager _races = context.Resolve<IRaceEventManager>();

    public override bool ShouldShow(ScreenType currentScreen) => FindRace() is not null;

    public override IEnumerator Show(Action<bool> successCallback)
    {
        // Searches afresh instead of relying on ShouldShow, so a race no longer due ends here with
        // false.
        if (FindRace() is not { } race)
        {
            successCallback(false);
            yield break;
        }

        Analytics.LogEvent(new DauInteractionsEvent(
            DauInteractions.AutoPopups.Name, DauInteractions.AutoPopups.GameEvent, race.Uid, notifierStatus: 0));
        DauInteractions.TapOnAutoPopups.AwaitLogs(
            DauInteractions.TapOnAutoPopups.GameEventClick, DauInteractions.TapOnAutoPopups.GameEventClose);
        bool isShown = _races.TryToShowRace(race, ShowMode.Delayed, RaceInfoOpeningReason.Start);
        // Runs whether or not a modal opened; only the callback tells the two outcomes apart.
        race.MarkAsAutoShown();
        successCallback(isShown);
    }

    protected virtual bool IsDue(RaceEvent race) => race.ShouldAutoShow;

    private RaceEvent? FindRace() => _races.GetHighestPriorityEvent(IsDue);
}
