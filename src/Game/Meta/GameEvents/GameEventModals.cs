/*
 * Decides which announcement opens by itself on the map and routes an event to the milestone
 * modals or the competition modals. TryAutoShow picks one event, refreshes the remote data of the
 * others and passes the pick to AutoShow, while ShowEvent opens an event that is asked for by uid.
 * Both paths record the event in LastShownEvents and may put a story dialog in front of a
 * competition, whose own modal then opens from the dialog's callback.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Narrative;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents;

/// <summary>Chooses the event that announces itself, and hands each event to the modals of its kind.</summary>
internal sealed class GameEventModals(GameEventManager manager, IContext context)
{
    /// <summary>
    /// Resolved during construction, so the context must already know the builder when this object
    /// is made.
    /// </summary>
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();

    /// <summary>
    /// A set, so an event that is shown twice is held once; both show paths add the event before
    /// they open anything.
    /// </summary>
    public HashSet<GameEventBase> LastShownEvents { get; } = [];

    public CompetitionModals Competitions { get; } = new(manager, context);

    public MilestoneEventModals Milestones { get; } = new(manager, context);

    /// <summary>Reports a modal that opened by itself, and lets it report the player's first tap.</summary>
    public static void LogAutoPopup(GameEventBase gameEvent)
    {
        Analytics.LogEvent(new DauInteractionsEvent(
            DauInteractions.AutoPopups.Name, DauInteractions.AutoPopups.GameEvent, gameEvent.Uid, notifierStatus: 0));
        DauInteractions.TapOnAutoPopups.AwaitLogs(
            DauInteractions.TapOnAutoPopups.GameEventClick, DauInteractions.TapOnAutoPopups.GameEventClose);
    }

    /// <summary>Returns the first event with the highest status among those that have an announcement.</summary>
    public GameEventBase? GetGameEventToAutoShow() =>
        manager.GetEvents(HasAnnouncement).MaxBy(static gameEvent => gameEvent.Status);

    /// <summary>
    /// Returns true when an event was chosen. With no announcement due, chosen is null, the filter
    /// below lets all events through, and each gets the chance to refresh.
    /// </summary>
    public bool TryAutoShow()
    {
        GameEventBase? chosen = GetGameEventToAutoShow();
        foreach (GameEventBase other in manager.GetEvents(gameEvent => gameEvent != chosen))
            other.UpdateRemoteDataIfNeeded();

        if (chosen is not null)
            AutoShow(chosen);

        return chosen is not null;
    }

    /// <summary>
    /// Does nothing for an unknown uid or off the map. For a competition, showMode reaches only the
    /// start dialog; its own modal is queued as Delayed.
    /// </summary>
    public void ShowEvent(string eventUid, ShowMode showMode)
    {
        if (manager.FindGameEventByUid(eventUid) is not { } gameEvent || !manager.IsOnMap)
            return;

        LastShownEvents.Add(gameEvent);
        if (gameEvent is not CompetitionGameEvent competition)
            Milestones.Show(gameEvent, showMode);
        else if (!competition.WaitingToBeNotified || !TryShowStartDialog(competition, showMode))
            Competitions.AutoShow(competition, ShowMode.Delayed);
    }

    public void ShowDialog(GameEventBase gameEvent, string dialogUid, ShowMode showMode, Action onEnd) =>
        _modalsBuilder.CreateModalView<DialogModalController>(ModalsType.DialogModal)?.ShowModal(
            showMode, new DialogModalSetupParams(dialogUid, onEnd, DialogType.GameEvent, gameEvent.GetDialogueSpecialParams()));

    /// <summary>
    /// A start announcement can show offline, but the qualification and end announcements also need
    /// a connection.
    /// </summary>
    private static bool HasAnnouncement(GameEventBase gameEvent) => gameEvent.ShouldStartAnnouncementBeAutoShown
        || (ConnectivityStatusManager.ConnectivityReachable
            && (gameEvent.ShouldQualificationAnnouncementBeAutoShown || gameEvent.ShouldEndAnnouncementBeAutoShown));

    private void AutoShow(GameEventBase gameEvent)
    {
        LastShownEvents.Add(gameEvent);
        if (gameEvent is not CompetitionGameEvent competition)
        {
            Milestones.AutoShow(gameEvent);
            return;
        }

        if (TryShowStartDialog(competition, ShowMode.Delayed))
            return;

        // An ended side map goes straight to its standings, and the popup is logged here because
        // ShowLeaderboard is called directly.
        if (competition is SideMapGameEvent { IsEnded: true })
        {
            LogAutoPopup(competition);
            Competitions.ShowLeaderboard(competition, ShowMode.Delayed);
        }
        else
        {
            Competitions.AutoShow(competition, ShowMode.Delayed);
        }
    }

    /// <summary>
    /// True means that the dialog's callback takes over opening the competition, so the caller must
    /// not open it too. A null or empty dialog uid gives false.
    /// </summary>
    private bool TryShowStartDialog(CompetitionGameEvent competition, ShowMode showMode)
    {
        if (competition.CurrentNarrativeIds.Preceding is not { Length: > 0 } dialogUid)
            return false;

        ShowDialog(competition, dialogUid, showMode, () => Competitions.AutoShow(competition, ShowMode.Delayed));
        return true;
    }
}
