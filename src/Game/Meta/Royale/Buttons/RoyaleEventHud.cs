/*
 * Runs a royale's side button: whether it shows, what it counts down and what a press does. OnShow
 * binds the current event and draws its picture, and OnHide releases it. IconState is worked out
 * from the bound event on each read and drives both the remaining time and the handling of expiry.
 * Changes of the notifier's status refresh the timer or the label, and the event's viewing updates
 * refresh or hide the button.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Races;
using Tilewind.Meta.Races.Buttons;
using Tilewind.Meta.Royale.Looks;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Royale.Buttons;

/// <summary>The side button of one royale. It counts down the instance, or the cool-down between two rounds.</summary>
public sealed class RoyaleEventHud : GenericHudComponent
{
    [Authored]
    internal string _royaleEventUid = "";

    [Authored]
    internal EventPictureRenderer _eventPictureRenderer = null!;

    [Authored]
    internal string _idleAnimName = "Idle";

    private IRoyaleEventManager _royaleEventManager = null!;
    private INotifierStatus _notifier = null!;
    /// <summary>
    /// Armed by RefreshState only while the royale is open to join, so a countdown that ends during
    /// play or a cool-down does not make OnExpired process the events.
    /// </summary>
    private bool _shouldProcessOnExpiration;

    /// <summary>Null while the button is hidden.</summary>
    private RoyaleEvent? _royaleEvent;

    protected override bool ConnectionDependent => false;

    protected override INotifierStatus Notifier => _notifier;

    protected override bool ShouldShowTimer { get; set; } = true;

    protected override bool ShouldShowDebugButton => false;

    /// <summary>
    /// Asks the manager rather than the field, because the field is null while the button is hidden
    /// and could never bring it back.
    /// </summary>
    protected override bool ShouldBeShown =>
        GetCurrentScreenType() is ScreenType.EpisodeScreen or ScreenType.SideMapScreen && FindEvent()?.ShouldShowIcon == true;

    protected override InterruptionData InterruptionButtonAction => new()
    {
        Action = ButtonAction,
        ShouldInterruptPredicate = () => _royaleEvent is { } royale && !_royaleEventManager.LastShownEvents.Contains(royale),
    };

    /// <summary>
    /// The first match wins. A joined royale in its cool-down is therefore Won or Lost, not
    /// Playing, and a missing royale counts as TimeIsOut.
    /// </summary>
    private RoyaleEventHudIconState IconState => _royaleEvent switch
    {
        { IsInCooldown: true, LastRoundResult: LastRoundResult.Won } => RoyaleEventHudIconState.Won,
        { IsInCooldown: true } => RoyaleEventHudIconState.Lost,
        null or { IsEventFinished: true } => RoyaleEventHudIconState.TimeIsOut,
        { Joined: true } => RoyaleEventHudIconState.Playing,
        _ => RoyaleEventHudIconState.ReadyToJoin,
    };

    protected override void OnInit(IContext context)
    {
        _royaleEventManager = context.Resolve<IRoyaleEventManager>();
        _notifier = NotificationManager.GetRoyaleEventNotifier(_royaleEventUid);
    }

    protected override void OnShow()
    {
        Bind(FindEvent());
        if (_royaleEvent is not { EventResourceId: var resourceId })
            return;

        const string picture = RaceEventHud.HudIconAnimTemplateName;
        _eventPictureRenderer.RefreshFromConfig<RoyaleEventVisualConfig>(resourceId, picture, RoyaleEventVisualConfig.AssetName);
        _eventPictureRenderer.SetSkeletonAnimClipIfCan(resourceId, picture, _idleAnimName);
        RefreshState();
    }

    protected override void OnHide() => Bind(null);

    protected override void ButtonAction()
    {
        HudTaps.Log("event", _royaleEventUid, _notifier.GetStatus());
        if (_royaleEvent is { ShouldShowIcon: true } royale)
        {
            // Processing first is asked for only when the player has not joined and no cool-down
            // runs, which is when there is a round to enter.
            if (_royaleEventManager.ShowRoyaleEvent(royale, processFirst: !royale.Joined && !royale.IsInCooldown))
                return;

            // A joined royale that cannot open offline keeps its button and explains why. Any
            // other failure falls through and tries to hide the button.
            if (royale.Joined && !ConnectivityStatusManager.ConnectivityReachable)
            {
                ShowOfflineText();
                return;
            }
        }

        TryToHide();
    }

    /// <summary>
    /// The four named states occur only with a bound royale, since null maps to TimeIsOut. That is
    /// why the field can be read here without a check.
    /// </summary>
    protected override TimeSpan GetRemainingTime(string? argument) => IconState switch
    {
        RoyaleEventHudIconState.ReadyToJoin or RoyaleEventHudIconState.Playing => _royaleEvent!.GetTimeLeftInCurrentInstance(),
        RoyaleEventHudIconState.Won or RoyaleEventHudIconState.Lost => _royaleEvent!.GetCooldownTimeLeft(),
        _ => TimeSpan.Zero,
    };

    protected override void OnExpired()
    {
        if (!_shouldProcessOnExpiration)
            return;

        // Cleared before the call, so another expiry does nothing until RefreshState arms it
        // again.
        _shouldProcessOnExpiration = false;
        _royaleEventManager.ProcessEventStates();
    }

    protected override void Subscribe()
    {
        base.Subscribe();
        // Needs the notifier from OnInit, and is undone with the same handler in Unsubscribe.
        _notifier.StatusUpdated += RefreshState;
    }

    protected override void Unsubscribe()
    {
        base.Unsubscribe();
        _notifier.StatusUpdated -= RefreshState;
    }

    private RoyaleEvent? FindEvent() => _royaleEventManager.GetRoyaleEvent(_royaleEventUid);

    /// <summary>The manager replaces its events when the tables or the player change, so every refresh binds again.</summary>
    private void Bind(RoyaleEvent? royale)
    {
        // The old event is released before the new one is taken, so binding the same royale twice
        // leaves one handler, and binding null leaves none.
        _royaleEvent?.OnAfterViewingStateUpdate -= OnEventViewed;
        _royaleEvent = royale;
        _royaleEvent?.OnAfterViewingStateUpdate += OnEventViewed;
    }

    private void RefreshState()
    {
        _shouldProcessOnExpiration = IconState == RoyaleEventHudIconState.ReadyToJoin;
        // A reward status of 0 keeps the countdown; from 1 up, the open label replaces it.
        ShouldShowTimer = _notifier.GetRewardStatus() < 1;
        if (!ShouldShowTimer)
            SetText(OpenLocUid);
    }

    private void OnEventViewed(string uid, AfterViewStateUpdate update)
    {
        // An update for another royale is only logged and leaves this button as it is. For its
        // own, a standard update checks visibility again, and any other kind tries to hide the
        // button.
        if (uid != _royaleEventUid)
            QzvDebug.LogError(LogCat.General, $"Event {uid} was seen while hud icon is initialised with {_royaleEventUid} id");
        else if (update == AfterViewStateUpdate.Standard)
            RefreshVisibility();
        else
            TryToHide();
    }
}
