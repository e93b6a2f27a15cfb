using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Meta.TeamEvents.Reports;

/// <summary>Reports the popups of team events, and how the player closes them, to analytics.</summary>
internal static class TeamEventTaps
{
    private const string Click = DauInteractions.TapOnAutoPopups.GameEventClick;
    private const string Close = DauInteractions.TapOnAutoPopups.GameEventClose;

    public static string IntroItem(TeamEvent teamEvent, bool isInTeam) => teamEvent.Uid + (isInTeam ? "_play" : "_join");

    public static string ScreenItem(TeamEvent teamEvent) => teamEvent.Uid + "_continue";

    /// <summary>Lets the next closing of a popup be reported.</summary>
    public static void Await() => DauInteractions.TapOnAutoPopups.AwaitLogs(Click, Close);

    public static void LogAutoPopup(string item)
    {
        Analytics.LogEvent(new DauInteractionsEvent(
            DauInteractions.AutoPopups.Name, DauInteractions.AutoPopups.GameEvent, item, notifierStatus: 0));
        Await();
    }

    /// <summary>Reports a closing if one is awaited and has an item, and ends the waiting.</summary>
    public static void LogClosing(string? item, bool isByCloseButton)
    {
        if (item is not null)
            DauInteractions.TapOnAutoPopups.LogIfExpected(isByCloseButton ? Close : Click, item);

        DauInteractions.TapOnAutoPopups.ClearAwaitLogs(Click, Close);
    }
}
