/*
 * Shows one team event as a side button, with the event looked up by uid in the manager. OnShow
 * lets the manager process its events, binds the current one and picks a countdown or a fixed text
 * by its state; OnHide unbinds it. Two notifications lead back to RefreshVisibility: the manager's
 * EventAvailable, held for the component's lifetime, and the bound event's own update, held only
 * while it is bound. A tap asks the manager to open the bound event.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.TeamEvents.Buttons;

/// <summary>The side button of one team event.</summary>
public sealed class TeamEventHud : GenericHudComponent
{
    /// <summary>
    /// Build fills this in; the lookup, the currency and the notifier all depend on it.
    /// </summary>
    [Authored]
    internal string _teamEventUid = "";

    private ITeamEventManager _teamEventManager = null!;

    /// <summary>Null while the button is hidden.</summary>
    private TeamEvent? _teamEvent;

    /// <summary>
    /// A missing event fails the pattern, so the slot priority is then respected.
    /// </summary>
    public override bool ShouldIgnoreSlotPriority => FindEvent() is { HasAnyRewardsToCollect: true };

    protected override string CurrencyUid => InventoryItems.GetTeamEventCurrency(_teamEventUid);

    protected override bool ConnectionDependent => false;

    protected override INotifierStatus Notifier => NotificationManager.GetTeamCoopEventNotifier(_teamEventUid);

    protected override bool ShouldShowTimer { get; set; } = true;

    protected override bool ShouldShowDebugButton => true;

    /// <summary>
    /// A hidden button has no bound event, so this looks the event up instead of reading
    /// _teamEvent.
    /// </summary>
    protected override bool ShouldBeShown => GetCurrentScreenType() is ScreenType.EpisodeScreen or ScreenType.SideMapScreen
        && FindEvent() is { ShouldShowIcon: true, IsReadyToRelease: false };

    /// <summary>
    /// The predicate reads _teamEvent when it is called, so it follows a later rebind and is false
    /// while nothing is bound.
    /// </summary>
    protected override InterruptionData InterruptionButtonAction => new()
    {
        Action = ButtonAction,
        ShouldInterruptPredicate = () => _teamEvent is { } teamEvent && !_teamEventManager.LastShownEvents.Contains(teamEvent),
    };

    internal static SceneObject Build(UiBuilder ui, string eventUid) => ui.HudButton<TeamEventHud>(
        "team_event", $"{eventUid}_hud_icon", OpenLocUid, (button, face) =>
        {
            button._teamEventUid = eventUid;
            face.Transform.Find("Icon")!.SceneObject.AddFlightTarget(FlightPaths.TeamScore);
        });

    protected override void OnInit(IContext context) => _teamEventManager = context.Resolve<ITeamEventManager>();

    protected override void OnShow()
    {
        // Processing comes first, so that the lookup and the state below see its result.
        _teamEventManager.ProcessEventStates();
        Bind(FindEvent());
        if (_teamEvent is not { } teamEvent)
            return;

        TeamEventHudIconState state = StateOf(teamEvent);
        // The countdown runs only before joining and during play; the other two states put their
        // own text in its place.
        ShouldShowTimer = state is TeamEventHudIconState.ReadyToJoin or TeamEventHudIconState.Playing;
        if (state == TeamEventHudIconState.Finished)
            SetText(teamEvent.GetFinishedTimerText());
        else if (state == TeamEventHudIconState.Completed)
            SetText(teamEvent.GetCompletedTimerText());
    }

    protected override void OnHide() => Bind(null);

    protected override void ButtonAction()
    {
        if (_teamEvent is not { } teamEvent)
            return;

        HudTaps.Log("event", teamEvent.Uid, Notifier.GetStatus());
        // An event that is not joined yet is also processed on opening. A false result is answered
        // with the offline text.
        if (!_teamEventManager.TryToShowEvent(teamEvent, shouldProcess: !teamEvent.Joined))
            ShowOfflineText();
    }

    protected override TimeSpan GetRemainingTime(string? argument) => _teamEvent?.GetTimeLeft() ?? TimeSpan.Zero;

    protected override void SubscribeLifetime()
    {
        base.SubscribeLifetime();
        _teamEventManager.EventAvailable += OnEventAvailable;
    }

    protected override void UnsubscribeLifetime()
    {
        base.UnsubscribeLifetime();
        _teamEventManager.EventAvailable -= OnEventAvailable;
    }

    /// <summary>
    /// The order decides: an event that is both Finished and Completed counts as Finished, and
    /// Joined matters only when neither holds.
    /// </summary>
    private static TeamEventHudIconState StateOf(TeamEvent teamEvent) => teamEvent switch
    {
        { Finished: true } => TeamEventHudIconState.Finished,
        { Completed: true } => TeamEventHudIconState.Completed,
        { Joined: true } => TeamEventHudIconState.Playing,
        _ => TeamEventHudIconState.ReadyToJoin,
    };

    private TeamEvent? FindEvent() => _teamEventManager.GetEvent(_teamEventUid);

    /// <summary>The manager replaces its events when the tables or the player change, so every refresh binds again.</summary>
    private void Bind(TeamEvent? teamEvent)
    {
        // The old handler goes before the field changes, so binding the same event again still
        // leaves one subscription, and Bind(null) only detaches.
        _teamEvent?.OnAfterViewingStateUpdate -= OnAfterViewingStateUpdate;
        _teamEvent = teamEvent;
        _teamEvent?.OnAfterViewingStateUpdate += OnAfterViewingStateUpdate;
    }

    /// <summary>A release hides the button, and new standings may bring a prize that changes its text.</summary>
    private void OnAfterViewingStateUpdate(string uid, bool isReleased)
    {
        if (uid == _teamEventUid)
            RefreshVisibility();
        else
            QzvDebug.LogError(LogCat.General, $"Event {uid} was seen while hud icon is initialised with {_teamEventUid} id");
    }

    private void OnEventAvailable(TeamEvent teamEvent)
    {
        if (teamEvent.Uid == _teamEventUid)
            RefreshVisibility();
    }
}
